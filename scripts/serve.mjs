// Builds the app and serves it.
import { once } from 'node:events';
import { createServer } from 'node:net';
import { build, loadEnv, runnerImport } from 'vite';

// The build reads the file .env by itself, but the server doesn't, and must know the same keys.
Object.assign(process.env, loadEnv('production', '.', ''));
const holder = await holdPort();
const { port } = holder.address();
// Each port has a folder of its own: a build takes the files from under whoever serves them.
const folder = `.cache/port-${port}`;
await build({ logLevel: 'error', build: { outDir: folder } }).catch(({ message }) => {
  console.error(message);
  process.exit(1);
});
const { module } = await runnerImport('./server/main.ts', { configFile: false, logLevel: 'warn' });
await new Promise((resolve) => holder.close(resolve));
await module.serveApp(folder, port);

/** Keeps others away from the port, and so from its folder, while the app is built. */
async function holdPort() {
  const port = process.env.PORT || 4173;
  const server = createServer((socket) => socket.destroy());
  try {
    await once(server.listen({ port }), 'listening');
    return server;
  } catch ({ code }) {
    const fault = code === 'EADDRINUSE' ? 'is taken' : "can't be used";
    console.error(`Port ${port} ${fault}. Set PORT to a free one from 1024 to 65535.`);
    process.exit(1);
  }
}
