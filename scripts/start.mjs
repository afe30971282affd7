// `npm start`: installs what is missing, builds the app and serves it.
import { execFileSync } from 'node:child_process';
import { installPackages } from './setup.mjs';

installPackages();
execFileSync('node_modules/.bin/vite', ['build', '--logLevel', 'warn'], { stdio: 'inherit' });
await import('./serve.mjs');
