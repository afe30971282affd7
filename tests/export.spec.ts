import { readFile } from 'node:fs/promises';
import { expect, test } from '@playwright/test';
import { boxOf, goBack, openApp, openTab, store } from './app';
import { imitate } from './device';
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
      const file = await downloaded;
      expect(file.suggestedFilename()).toMatch(/^bead_\d{13}\.png$/);
      const address = `data:image/png;base64,${await readFile(await file.path(), 'base64')}`;
      await expect(page.getByRole('img', { name: '导出的图片' })).toHaveAttribute('src', address);
      await page.getByRole('button', { name: '返回' }).tap();
      const picture = await page.evaluate(async (address) => {
        const image = await createImageBitmap(await (await fetch(address)).blob());
        const context = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
        context.drawImage(image, 0, 0);
        const shades = (...box: [x: number, y: number, width: number, height: number]) =>
          new Set(new Uint32Array(context.getImageData(...box).data.buffer)).size;
        return {
          size: [image.width, image.height],
          lines: shades(10, 10, 1980, 180) > 1,
          codes: shades(1010, 1010, 180, 180) > 1,
        };
      }, address);
      expect(picture).toEqual({ size: [2000, 2000], lines, codes });
    }
  }
});

for (const [shape, columns, rows, width, height] of [
  ['square', 10, 10, 320, 568],
  ['very wide', 80, 1, 360, 800],
  ['very high', 1, 80, 640, 280],
] as const) {
  test(`a long press offers to keep a ${shape} picture on ${width} × ${height}`, async ({
    page,
  }) => {
    await page.setViewportSize({ width, height });
    const codes = new Array(columns * rows).fill('A1');
    await store(page, { 'draft/1': { width: columns, height: rows, codes } });
    await openApp(page);
    await openTab(page, '创作');
    await page.getByRole('button', { name: '导出' }).tap();
    await page.getByRole('button', { name: '保存到相册' }).tap();
    const picture = page.getByRole('img', { name: '导出的图片' });
    await expect(picture).toBeVisible();
    // Some phones offer nothing for a picture that anything lies on.
    expect(await page.getByRole('status').textContent()).toBe('');
    const words = page.getByText(/长按图片.*保存到相册/);
    await expect(words).toBeInViewport({ ratio: 1 });
    await expect(picture).toHaveCSS('user-select', 'text');

    const { x, y, width: across, height: down } = await boxOf(picture);
    const menu = page.evaluate(
      () =>
        new Promise((resolve) => {
          addEventListener('contextmenu', (event) =>
            setTimeout(() => resolve([(event.target as Element).tagName, event.defaultPrevented])),
          );
        }),
    );
    // Only a touch made from a mouse can be long.
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setEmitTouchEventsForMouse', { enabled: true });
    const place = { x: Math.round(x + across / 2), y: Math.round(y + down / 4) };
    const finger = { button: 'left', clickCount: 1, ...place } as const;
    await devtools.send('Input.emulateTouchFromMouseEvent', { type: 'mousePressed', ...finger });
    expect(await menu).toEqual(['IMG', false]);
    await devtools.send('Input.emulateTouchFromMouseEvent', { type: 'mouseReleased', ...finger });

    await goBack(page);
    await expect(picture).toBeHidden();
    await expect(page.getByRole('img', { name: '画布' })).toBeVisible();
  });
}

test('where no picture needs to be shown, a toast tells what has become of it', async ({
  page,
}) => {
  await openApp(page);
  await openTab(page, '创作');
  for (const [device, sharing, toast] of [
    ['mac', 'works', '图片已交给浏览器，去「下载」里看看吧'],
    ['iPhone', 'works', '保存好啦～快去相册看看吧'],
    ['onHomeScreen', 'NotAllowedError', '哎呀，出错了～ 请再导出一次试试'],
  ] as const) {
    await imitate(page, device, sharing);
    await page.getByRole('button', { name: '导出' }).tap();
    await page.getByRole('button', { name: '保存到相册' }).tap();
    await expect(page.getByText(toast)).toBeVisible();
    await expect(page.getByRole('img', { name: '导出的图片' })).toHaveCount(0);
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

test('nothing is said to go on once the share sheet was closed', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  await page.getByRole('img', { name: '画布' }).tap();
  await imitate(page, 'iPhone', 'works');
  await page.evaluate(() => {
    const share = () =>
      new Promise((_, reject) => {
        Object.assign(window, { cancel: () => reject(new DOMException('', 'AbortError')) });
      });
    Object.defineProperty(navigator, 'share', { value: share });
  });
  await page.getByRole('button', { name: '导出' }).tap();
  // The time stands still, or the toast would end by itself.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.getByRole('button', { name: '保存到相册' }).tap();
  await expect(page.getByRole('status')).toHaveText('正在打包中...');
  await expect.poll(() => page.evaluate(() => 'cancel' in window)).toBe(true);
  await page.evaluate('cancel()');
  await expect(page.getByRole('status')).toBeEmpty();
});
