// `npm test`: types, lint, unit tests, then the app in a real Chromium.
import { installBrowser, installPackages, runTool } from './setup.mjs';

installPackages();
installBrowser();
const step = (tool, ...args) => {
  console.log(`\n— ${tool} ${args.join(' ')}`);
  if (!runTool(tool, ...args)) process.exit(1);
};
step('typescript');
step('typescript', '-p', 'src');
step('@biomejs/biome', 'check');
step('vitest', 'run');
step('@playwright/test', 'test');
