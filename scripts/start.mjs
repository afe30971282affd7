// `npm start`: installs what is missing, builds the app and serves it.
import { findPort, installPackages, runTool } from './setup.mjs';

// First of all: a build would take the files from under a server that is running already.
await findPort();
installPackages();
runTool('vite', 'build', '--logLevel', 'warn');
await import('./serve.mjs');
