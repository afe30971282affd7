// Serves the built app, on the port of the setting PORT or 4173.
import { runnerImport } from 'vite';

const { module } = await runnerImport('./server/main.ts', { configFile: false, logLevel: 'warn' });
await module.serveApp(Number(process.env.PORT ?? 4173));
