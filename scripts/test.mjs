// `npm test`: types, lint, unit tests, then the built app in a real Chromium.
import { execFileSync } from 'node:child_process';
import { installBrowser, installPackages } from './setup.mjs';

installPackages();
installBrowser();
const step = (tool, ...args) => {
  console.log(`\n— ${tool} ${args.join(' ')}`);
  execFileSync(`node_modules/.bin/${tool}`, args, { stdio: 'inherit' });
};
try {
  step('tsc');
  step('biome', 'check');
  step('vitest', 'run');
  step('vite', 'build', '--logLevel', 'warn');
  step('playwright', 'test');
} catch (error) {
  process.exit(error.status ?? 1);
}
