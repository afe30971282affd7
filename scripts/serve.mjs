// Serves the built app, on the port of the setting PORT or 4173.
import { runnerImport } from 'vite';

const { module } = await runnerImport('./server/main.ts', { configFile: false, logLevel: 'warn' });
const port = Number(process.env.PORT ?? 4173);
try {
  await module.serveApp(port);
} catch (error) {
  if (error.code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Choose another one: PORT=${port + 1} npm start`);
  process.exit(1);
}
