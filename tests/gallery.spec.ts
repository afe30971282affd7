/*
 * Tests how a picture is chosen from the device and how a finished one is handed over, with the
 * module loaded alone in a page. One page goes through all the imitated devices in turn, so the
 * downloads add up over the loop and are counted at its end.
 */
import { expect, test } from '@playwright/test';
import { imitate } from './device';
import { openModule } from './module';

type Gallery = typeof import('../src/platform/gallery');
const path = 'src/platform/gallery.ts';

test('a picture is chosen, or none', async ({ browser }) => {
  const { page, module } = await openModule<Gallery>(browser, path);
  const pick = () => module.evaluate(async ({ pickImage }) => (await pickImage())?.name ?? 'none');

  // Both are started before either is awaited: the chooser's event can't be missed, and the pick
  // ends only once a file is set.
  const [chooser, chosen] = [page.waitForEvent('filechooser'), pick()];
  await (await chooser).setFiles({ name: 'a.png', mimeType: 'image/png', buffer: Buffer.of(1) });
  expect(await chosen).toBe('a.png');

  const [, cancelled] = [page.waitForEvent('filechooser'), pick()];
  // This time the chooser gets no file. The input is sent the event that a browser fires when
  // someone closes the chooser.
  await page.locator('input').dispatchEvent('cancel');
  expect(await cancelled).toBe('none');
});

test('a picture is shared where that can save it, and else downloaded', async ({ browser }) => {
  const { page, module } = await openModule<Gallery>(browser, path);
  const downloads: string[] = [];
  page.on('download', (download) => downloads.push(download.suggestedFilename()));

  for (const [device, sharing, outcome] of [
    ['iPhone', 'works', 'shared'],
    ['iPad', 'works', 'shared'],
    ['onHomeScreen', 'works', 'shared'],
    ['iPhone', 'AbortError', 'cancelled'],
    ['onHomeScreen', 'AbortError', 'cancelled'],
    // A download would lock the user in.
    ['onHomeScreen', 'NotAllowedError', '请再导出一次试试'],
    ['onHomeScreen', 'DataError', '请再导出一次试试'],
    ['iPhone', 'NotAllowedError', 'downloaded'],
    // Within another app.
    ['iPhone', 'missing', 'downloaded'],
    // These would merely send it to someone.
    ['android', 'works', 'downloaded'],
    ['mac', 'works', 'downloaded'],
  ] as const) {
    await imitate(page, device, sharing);
    const taken = module.evaluate(async ({ saveToGallery }) => {
      const way = await saveToGallery(new Blob(['x'])).catch((error: Error) => error.message);
      return way ?? 'cancelled';
    });
    expect(await taken, `${device}, ${sharing}`).toBe(outcome);
  }
  // Four rows end in 'downloaded': two for the iPhone, one for android and one for mac. The count
  // is polled because the event may arrive after the call has returned.
  await expect.poll(() => downloads).toHaveLength(4);
  expect(downloads[0]).toMatch(/^bead_\d+\.png$/);
});
