import { gzipSync } from 'node:zlib';
import type { Bench } from './main';
import { openModule } from './module';

export default async function benchTemplates({ browser, report }: Bench) {
  const times: number[] = [];
  for (let run = 0; run < 5; run++) {
    const { page, module, files } = await openModule<typeof import('../src/templates/catalogue')>(
      browser,
      'src/templates/catalogue.ts',
    );
    times.push(
      await module.evaluate(({ buildTemplateCatalog }) => {
        const start = performance.now();
        buildTemplateCatalog();
        return performance.now() - start;
      }),
    );
    if (run === 0) {
      const size = gzipSync(files.get('/module.js')!).length;
      report('Template catalogue with all pictures, download', size / 1000, 'KB');
    }
    await page.close();
  }
  report(
    'Building the template catalogue, first time on a page',
    times.sort((a, b) => a - b)[2],
    'ms',
  );
}
