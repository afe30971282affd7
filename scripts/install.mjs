// `npm run setup` comes before every command that needs packages, or with "browser" also a browser.
import { installBrowser, installPackages } from './setup.mjs';

installPackages();
if (process.argv[2] === 'browser') installBrowser();
