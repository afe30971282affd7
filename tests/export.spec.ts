import { expect, test } from '@playwright/test';
import { openModule } from './module';

test('a printed picture has no seam, no see-through edge, and codes only on beads', async ({
  browser,
}) => {
  const { module } = await openModule<typeof import('../src/editor/export')>(
    browser,
    'src/editor/export.ts',
  );
  const picture = await module.evaluate(async ({ renderPatternPng }) => {
    const red = { code: 'F5', r: 255, g: 0, b: 0 };
    const empty = { code: 'empty', r: 255, g: 255, b: 255 };
    // 30 columns: cells of 66.67 pixels. The upper row is red, the lower one empty.
    const cells = Array.from({ length: 60 }, (_, i) => (i < 30 ? red : empty));
    const draw = async (codes: boolean) => {
      const png = await renderPatternPng({ width: 30, height: 2, cells }, codes, false);
      const image = await createImageBitmap(png);
      const context = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
      context.drawImage(image, 0, 0);
      const { width, height, data } = context.getImageData(0, 0, image.width, image.height);
      const colors = (from: number, to: number) =>
        new Set(new Uint32Array(data.buffer).slice(from * width, to * width)).size;
      return { size: `${width} × ${height}`, upper: colors(0, 67), lower: colors(67, height) };
    };
    return [await draw(false), await draw(true)];
  });
  expect(picture[0]).toEqual({ size: '2000 × 134', upper: 1, lower: 1 });
  expect(picture[1].upper).toBeGreaterThan(1);
  expect(picture[1].lower).toBe(1);
});
