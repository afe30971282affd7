// Serves the built app.
import { runnerImport } from 'vite';
import { findPort } from './setup.mjs';

const { module } = await runnerImport('./server/main.ts', { configFile: false, logLevel: 'warn' });
await module.serveApp(await findPort());
