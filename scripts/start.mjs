// `npm start`: installs what is missing, builds the app and serves it.
import { installPackages } from './setup.mjs';

// Whoever ends npm means this program too, but the shell between them passes nothing on.
const { ppid } = process;
setInterval(() => process.ppid !== ppid && process.exit(), 500).unref();

installPackages();
await import('./serve.mjs');
