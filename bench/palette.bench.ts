import { palette } from '../src/palette/catalogue';
import { openModule } from '../tests/module';
import type { Bench } from './main';
import { median } from './median';

export default async function benchPalette({ browser, report }: Bench) {
  const { page, module } = await openModule<typeof import('../src/palette/conversion')>(
    browser,
    'src/palette/conversion.ts',
  );
  const times = await module.evaluate(({ convertPixels }, colors) => {
    // Soft waves with grain: most cells have a colour of their own, as in a photo.
    const data = new Uint8ClampedArray(80 * 80 * 4).map(
      (_, i) => 128 + 100 * Math.sin((i % 320) / 70 + (i % 4) + i / 9000) + 20 * Math.random(),
    );
    return Array.from({ length: 200 }, () => {
      const start = performance.now();
      convertPixels({ width: 80, height: 80, data }, colors, colors.length, true);
      return performance.now() - start;
    });
  }, palette);
  report('Matching and dithering 80 × 80 cells with all colours', median(times), 'ms');
  report('The same, first time on a page', times[0], 'ms');
  await page.close();
}
