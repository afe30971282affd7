// `npm run bench`: builds the app and prints the figures that matter, a line each.
// `npm run bench editor` runs only the files whose name holds that word.
import { execFileSync } from 'node:child_process';
import { runnerImport } from 'vite';
import { installBrowser, installPackages } from './setup.mjs';

installPackages();
installBrowser();
execFileSync('node_modules/.bin/vite', ['build', '--logLevel', 'warn'], { stdio: 'inherit' });
const { module } = await runnerImport('./bench/main.ts', { configFile: false, logLevel: 'warn' });
await module.runBenches(process.argv[2] ?? '');
process.exit();
