import { readFile } from 'node:fs/promises';
import { expect, test } from '@playwright/test';
import { openApp, openTab } from './app';
import { openModule } from './module';

test('an exported picture has lines and codes as the two switches say', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  // One black bead, in the sixth column and row of ten.
  await page.getByRole('img', { name: '画布' }).tap();
  for (const lines of [true, false]) {
    for (const codes of [true, false]) {
      await page.getByRole('button', { name: '导出' }).tap();
      await page.getByRole('switch', { name: '显示网格线' }).setChecked(lines);
      await page.getByRole('switch', { name: '显示色号' }).setChecked(codes);
      const downloaded = page.waitForEvent('download');
      await page.getByRole('button', { name: '保存到相册' }).tap();
      await expect(page.getByRole('status')).toHaveText(/^图片已交给浏览器/);
      const file = await downloaded;
      expect(file.suggestedFilename()).toMatch(/^bead_\d{13}\.png$/);
      const png = await readFile(await file.path(), 'base64');
      const picture = await page.evaluate(async (png) => {
        const image = await createImageBitmap(await (await fetch(png)).blob());
        const context = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
        context.drawImage(image, 0, 0);
        const shades = (...box: [x: number, y: number, width: number, height: number]) =>
          new Set(new Uint32Array(context.getImageData(...box).data.buffer)).size;
        return {
          size: [image.width, image.height],
          lines: shades(10, 10, 1980, 180) > 1,
          codes: shades(1010, 1010, 180, 180) > 1,
        };
      }, `data:image/png;base64,${png}`);
      expect(picture).toEqual({ size: [2000, 2000], lines, codes });
    }
  }
});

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
