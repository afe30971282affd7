import { palette } from '../src/palette/catalogue';
import type { Bench } from './main';
import { openModule } from './module';

const median = (times: number[]) => times.sort((one, other) => one - other)[times.length >> 1];

export default async function benchPhoto({ browser, report }: Bench) {
  const photo = await openModule<typeof import('../src/platform/photo')>(
    browser,
    'src/platform/photo.ts',
  );
  const file = await photo.page.evaluateHandle(async () => {
    const canvas = new OffscreenCanvas(4000, 3000);
    const context = canvas.getContext('2d')!;
    for (let i = 0; i < 5000; i++) {
      context.fillStyle = `hsl(${(i * 137) % 360} ${i % 100}% ${(i * 7) % 100}%)`;
      context.fillRect((i * 911) % 4000, (i * 577) % 3000, 300, 200);
    }
    return canvas.convertToBlob({ type: 'image/jpeg' });
  });
  const result = await photo.module.evaluate(async ({ openPhoto, scalePhoto }, file) => {
    const start = performance.now();
    const photo = await openPhoto(file);
    const opened = performance.now() - start;
    const times: number[] = [];
    for (let size = 40; size <= 80; size += 5) {
      const start = performance.now();
      await scalePhoto(photo, size, size);
      times.push(performance.now() - start);
    }
    return { opened, times };
  }, file);
  report('Opening a 12-megapixel photo', result.opened, 'ms');
  report('Scaling it for a changed option', median(result.times), 'ms');
  await photo.page.close();

  const picture = await openModule<typeof import('../src/editor/export')>(
    browser,
    'src/editor/export.ts',
  );
  const exported = await picture.module.evaluate(async ({ renderPatternPng }, catalogue) => {
    const cells = Array.from({ length: 6400 }, (_, i) => catalogue[i % catalogue.length]);
    const times: number[] = [];
    for (let i = 0; i < 5; i++) {
      const start = performance.now();
      await renderPatternPng({ width: 80, height: 80, cells }, true, true);
      times.push(performance.now() - start);
    }
    return times;
  }, palette);
  report('Exporting 80 × 80 cells with lines and codes', median(exported), 'ms');
  await picture.page.close();
}
