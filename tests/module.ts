import type { Browser, BrowserContext, JSHandle } from '@playwright/test';
import { build, type Rolldown } from 'vite';

/**
 * Builds one module of the app as the app's own build does, and imports it in a blank page: a core
 * is measured in the browser without adding anything to the app.
 */
export async function openModule<Module>(browser: Browser | BrowserContext, path: string) {
  const { output } = (await build({
    configFile: false,
    logLevel: 'warn',
    build: {
      write: false,
      target: 'es2022',
      rolldownOptions: {
        input: path,
        preserveEntrySignatures: 'strict',
        output: { entryFileNames: 'module.js' },
      },
    },
  })) as Rolldown.RolldownOutput;
  const files = new Map(
    output.map((file) => [`/${file.fileName}`, file.type === 'chunk' ? file.code : file.source]),
  );

  const page = await browser.newPage();
  await page.route('**/*', (route) => {
    const body = files.get(new URL(route.request().url()).pathname);
    return body === undefined
      ? route.fulfill({ contentType: 'text/html', body: '' })
      : route.fulfill({ contentType: 'text/javascript', body: Buffer.from(body) });
  });
  // Files and locks need a secure address.
  await page.goto('https://module.test');
  const module = (await page.evaluateHandle("import('/module.js')")) as JSHandle<Module>;
  return { page, module, files };
}
