import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { VitePWA } from 'vite-plugin-pwa';
import { defineConfig } from 'vitest/config';
import { allNamesOutside, cipherKeysOutside } from './src/services/settings';

let outDir: string;

export default defineConfig({
  build: {
    target: 'es2022',
    modulePreload: { polyfill: false },
    // The template pictures are one large chunk, loaded after the start.
    chunkSizeWarningLimit: 2000,
  },
  worker: { format: 'es' },
  optimizeDeps: { exclude: ['@sqlite.org/sqlite-wasm'] },
  plugins: [
    {
      name: 'always-production',
      // A machine with NODE_ENV=development would build React's slow version for developers.
      config(_, { command }) {
        if (command === 'build') process.env.NODE_ENV = 'production';
      },
    },
    {
      name: 'settings-only',
      // Vite would write every `VITE_…` of the machine into the public files, secrets too.
      configResolved({ env, build }) {
        outDir = build.outDir;
        const known = allNamesOutside(env.VITE_CHANNEL);
        const cipherKeys = cipherKeysOutside(env.VITE_CHANNEL);
        for (const name of Object.keys(env)) {
          if (name.startsWith('VITE_') && !known.includes(name)) delete env[name];
          else if (cipherKeys.includes(name) && Buffer.byteLength(env[name]) !== 16)
            throw new Error(`${name} must be 16 letters or digits long.`);
        }
      },
    },
    VitePWA({
      // `src/services/offlineCopy.ts` does it. Nobody calls `skipWaiting`, so a new version waits until
      // the app was closed: reloading would interrupt a drawing.
      injectRegister: false,
      // A large file beside the agreements is left out, and stops no build.
      showMaximumFileSizeToCacheInBytesWarning: true,
      manifest: {
        name: 'Marloque',
        short_name: 'Marloque',
        description: '画出你的拼豆世界',
        lang: 'zh-CN',
        theme_color: '#ffb6d9',
        background_color: '#fff7f2',
        display: 'standalone',
        orientation: 'portrait',
        icons: [
          { src: 'icon-192.png', sizes: '192x192', type: 'image/png' },
          { src: 'icon-512.png', sizes: '512x512', type: 'image/png' },
          {
            src: 'icon-maskable-512.png',
            sizes: '512x512',
            type: 'image/png',
            purpose: 'maskable',
          },
        ],
      },
      workbox: {
        // An agreement may have any kind of picture. A document to download can be large.
        globPatterns: ['**/*.{js,css,html,wasm,png,svg,webp}', 'agreements/**/!(*.pdf)'],
        // Also on the first visit: while a page lives from the stored files, no update removes them.
        clientsClaim: true,
        // Any other address is a page of its own, such as an agreement.
        navigateFallbackAllowlist: [/^\/(index\.html)?(\?|$)/],
        // Stores only what was built: during an update, some hosts answer with a page in place of a
        // script that is still to come.
        manifestTransforms: [
          (files) => ({
            manifest: files.map((file) => {
              const hash = createHash('sha256').update(readFileSync(`${outDir}/${file.url}`));
              return { ...file, integrity: `sha256-${hash.digest('base64')}` };
            }),
          }),
        ],
        maximumFileSizeToCacheInBytes: 4 * 1024 * 1024,
      },
    }),
  ],
  test: {
    include: ['src/**/*.test.ts', 'server/**/*.test.ts'],
    // Room for a busy machine.
    testTimeout: 60_000,
  },
});
