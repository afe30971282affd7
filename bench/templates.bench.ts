/*
 * Times the building of the template catalogue in seven fresh pages, where no earlier run has
 * warmed up the code, and reports the shortest time together with the gzipped size of the module
 * that the pages load.
 */
import { gzipSync } from 'node:zlib';
import { openModule } from '../tests/module';
import type { Bench } from './main';

type Catalogue = typeof import('../src/templates/catalogue');

export default async function benchTemplates({ browser, report }: Bench) {
  const times: number[] = [];
  let size = 0;
  // Each page builds it for the first time. The fastest tells least of what else the machine does.
  for (let run = 0; run < 7; run++) {
    const { page, module, files } = await openModule<Catalogue>(
      browser,
      'src/templates/catalogue.ts',
    );
    const time = await module.evaluate(({ buildTemplateCatalog }) => {
      const start = performance.now();
      buildTemplateCatalog();
      return performance.now() - start;
    });
    times.push(time);
    // Taken from the served script, pictures included; each round overwrites the last one's
    // figure.
    size = gzipSync(files.get('/module.js')!).length;
    await page.close();
  }
  report('Building the template catalogue, first time on a page', Math.min(...times), 'ms');
  report('Template catalogue with all pictures, gzip', size / 1000, 'KB');
}
