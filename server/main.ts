import { serve } from '@hono/node-server';
import { serveStatic } from '@hono/node-server/serve-static';
import { Hono } from 'hono';
import { compress } from 'hono/compress';
import { services } from './services';

const app = new Hono();

app.use(compress());
app.route('/', services);

/** Serves a folder that holds the built app. */
export async function serveApp(folder: string, port: number): Promise<void> {
  app.use(
    serveStatic({
      root: folder,
      onFound: (path, context) => {
        // Files under assets/ carry their content's hash in the name; the others can change.
        const keep = /[\\/]assets[\\/]/.test(path);
        context.header('Cache-Control', keep ? 'public, max-age=31536000, immutable' : 'no-cache');
        // Within another website, taps meant for that one could delete pictures.
        context.header('Content-Security-Policy', "frame-ancestors 'self'");
      },
    }),
  );
  await new Promise<void>((resolve, reject) => {
    const server = serve({ fetch: app.fetch, port }, (info) => {
      console.log(`Marloque is at http://localhost:${info.port}`);
      resolve();
    });
    server.once('error', reject);
  });
}
