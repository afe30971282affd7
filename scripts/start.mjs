// `npm start`: installs what is missing, builds the app and serves it.
import { execFileSync } from 'node:child_process';
import { findPort, installPackages } from './setup.mjs';

// First of all: a build would take the files from under a server that is running already.
await findPort();
installPackages();
execFileSync('node_modules/.bin/vite', ['build', '--logLevel', 'warn'], { stdio: 'inherit' });
await import('./serve.mjs');
