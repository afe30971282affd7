import { serve } from '@hono/node-server';
import type { Hono } from 'hono';
import { afterEach, vi } from 'vitest';

let stop = () => {};

/** For tests: serves `app` on a free port, as the server from which the page was opened. */
export async function openServer(app: Hono): Promise<void> {
  stop();
  await new Promise<void>((opened) => {
    const server = serve({ fetch: app.fetch, port: 0 }, ({ port }) => {
      vi.stubGlobal('location', new URL(`http://localhost:${port}/`));
      opened();
    });
    stop = () => server.close();
  });
}

/** For tests: pulls the server away. */
export const closeServer = () => stop();

afterEach(closeServer);
