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

test('a picture is shared where that works, and else downloaded', async ({ browser }) => {
  const { page, module } = await openModule<Gallery>(browser, path);
  const downloads: string[] = [];
  page.on('download', (download) => downloads.push(download.suggestedFilename()));
  const save = (answer?: string) =>
    module.evaluate((gallery, answer) => {
      const share = async () => {
        if (answer !== 'yes') throw new DOMException('', answer);
      };
      Object.assign(navigator, { canShare: () => answer !== undefined, share });
      return gallery.saveToGallery(new Blob(['x']));
    }, answer);

  expect(await save('yes')).toBe('shared');
  // The user has cancelled.
  expect(await save('AbortError')).toBeUndefined();
  expect(downloads).toEqual([]);
  for (const answer of [undefined, 'NotAllowedError', 'DataError']) {
    expect(await save(answer)).toBe('downloaded');
  }
  await expect.poll(() => downloads).toHaveLength(3);
  expect(downloads[0]).toMatch(/^bead_\d+\.png$/);
});
