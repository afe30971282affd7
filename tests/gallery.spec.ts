import { expect, test } from '@playwright/test';
import { openModule } from './module';

type Gallery = typeof import('../src/platform/gallery');
const path = 'src/platform/gallery.ts';

test('a picture is chosen, or none', async ({ browser }) => {
  const { page, module } = await openModule<Gallery>(browser, path);
  const pick = () => module.evaluate(async ({ pickImage }) => (await pickImage())?.name ?? 'none');

  const [chooser, chosen] = [page.waitForEvent('filechooser'), pick()];
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.of(1) });
  expect(await chosen).toBe('a.png');

  const [, cancelled] = [page.waitForEvent('filechooser'), pick()];
  await page.locator('input').dispatchEvent('cancel');
  expect(await cancelled).toBe('none');
});

test('a picture is downloaded where the browser can not share it', async ({ browser }) => {
  const { page, module } = await openModule<Gallery>(browser, path);
  const download = page.waitForEvent('download');
  expect(await module.evaluate((gallery) => gallery.saveToGallery(new Blob(['x'])))).toBe(true);
  expect((await download).suggestedFilename()).toMatch(/^bead_\d+\.png$/);
});

test('a cancelled share is no success', async ({ browser }) => {
  const { module } = await openModule<Gallery>(browser, path);
  const saved = await module.evaluate((gallery) => {
    const share = () => Promise.reject(new DOMException('', 'AbortError'));
    Object.assign(navigator, { canShare: () => true, share });
    return gallery.saveToGallery(new Blob(['x']));
  });
  expect(saved).toBe(false);
});
