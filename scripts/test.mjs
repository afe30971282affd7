// `npm test`: types, lint, unit tests, then the built app in a real Chromium.
import { installBrowser, installPackages, runTool } from './setup.mjs';

installPackages();
installBrowser();
const step = (tool, ...args) => {
  console.log(`\n— ${tool} ${args.join(' ')}`);
  runTool(tool, ...args);
};
try {
  step('typescript');
  step('@biomejs/biome', 'check');
  step('vitest', 'run');
  step('vite', 'build', '--logLevel', 'warn');
  step('@playwright/test', 'test');
} catch (error) {
  process.exit(error.status ?? 1);
}
