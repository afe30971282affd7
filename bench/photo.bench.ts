import { writeFile } from 'node:fs/promises';
import { expect } from '@playwright/test';
import { palette } from '../src/palette/catalogue';
import { store } from '../tests/app';
import { openModule } from '../tests/module';
import type { Bench } from './main';
import { median } from './median';

export default async function benchPhoto(bench: Bench) {
  await benchPhotoPage(bench);
  await benchExport(bench);
}

async function benchPhotoPage({ url, browser, report }: Bench) {
  const page = await browser.newPage({ viewport: { width: 360, height: 800 } });
  await store(page, { READ_AGGREMENT: true });
  await page.goto(url);
  const photo = await page.evaluate(async () => {
    const canvas = new OffscreenCanvas(4000, 3000);
    const context = canvas.getContext('2d')!;
    for (let i = 0; i < 5000; i++) {
      context.fillStyle = `hsl(${(i * 137) % 360} ${i % 100}% ${(i * 7) % 100}%)`;
      context.fillRect((i * 911) % 4000, (i * 577) % 3000, 300, 200);
    }
    const bytes = await (await canvas.convertToBlob({ type: 'image/jpeg' })).arrayBuffer();
    return [...new Uint8Array(bytes)];
  });
  await page.getByRole('navigation').getByRole('button', { name: '创作', exact: true }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '转图' }).click();
  // Handed over as bytes, half of the time would be the test driver's.
  const file = '.cache/photo.jpg';
  await writeFile(file, Buffer.from(photo));
  const chosen = performance.now();
  await (await chooser).setFiles(file);
  await page.getByRole('button', { name: '应用' }).waitFor();
  report('A 12-megapixel photo, until its first preview', performance.now() - chosen, 'ms');

  await page.getByText(/^拼豆 \d/).evaluate((caption) => {
    addEventListener('keydown', () => performance.mark('pressed'));
    // The caption changes together with the beads; the frame after that shows them.
    const onChange = () =>
      requestAnimationFrame(() => setTimeout(() => performance.measure('seen', 'pressed')));
    const changes = { characterData: true, childList: true, subtree: true };
    new MutationObserver(onChange).observe(caption, changes);
  });
  const seen = () => page.evaluate(() => performance.getEntriesByName('seen').length);
  for (let step = 1; step <= 8; step++) {
    await page.getByRole('slider', { name: '长边格数' }).press('ArrowRight');
    await expect.poll(seen).toBe(step);
  }
  const times = await page.evaluate(() =>
    performance.getEntriesByName('seen').map(({ duration }) => duration),
  );
  report(
    'A changed option of a 12-megapixel photo, until its preview is seen',
    median(times),
    'ms',
  );
  await page.close();
}

async function benchExport({ browser, report }: Bench) {
  const picture = await openModule<typeof import('../src/editor/export')>(
    browser,
    'src/editor/export.ts',
  );
  const exported = await picture.module.evaluate(
    async ({ prepareToRender, renderPatternPng }, catalogue) => {
      const cells = Array.from({ length: 6400 }, (_, i) => catalogue[i % catalogue.length]);
      const times: number[] = [];
      for (let i = 0; i < 5; i++) {
        // As long as a quick person takes to choose.
        prepareToRender();
        await new Promise((resolve) => setTimeout(resolve, 500));
        const start = performance.now();
        await renderPatternPng({ width: 80, height: 80, cells }, true, true);
        times.push(performance.now() - start);
      }
      return times;
    },
    palette,
  );
  report('Exporting 80 × 80 cells with lines and codes', median(exported), 'ms');
  await picture.page.close();
}
