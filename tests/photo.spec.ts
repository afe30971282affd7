/*
 * Tests how a photo is read and turned into beads, at two levels. The first tests build the photo
 * module with `openModule`, draw pictures in that same blank page and pass them to `openPhoto` as
 * handles, so that no picture leaves the browser. The later ones drive the whole app: a picture
 * goes as PNG bytes through the file chooser, the options are changed, and the result is handed to
 * the editor. Where the order of events matters, a route holds the request for the reader's script
 * until the test lets it go.
 */
import { expect, type Page, type Route, test } from '@playwright/test';
import { boxOf, openApp, openTab, touchScreen } from './app';
import { openModule } from './module';

type PhotoModule = typeof import('../src/platform/photo');

/** A picture of 60 × 30, red on the left and see-through on the right. */
const drawPhoto = (page: Page, type: string) =>
  page.evaluateHandle(async (type) => {
    // A new canvas is see-through, and only the columns 0 to 29 of 60 are painted. As PNG the
    // right half stays see-through. JPEG has no transparency, so there the browser lays the
    // picture on black, which the test of the turned photo relies on.
    const canvas = new OffscreenCanvas(60, 30);
    const context = canvas.getContext('2d')!;
    context.fillStyle = 'red';
    context.fillRect(0, 0, 30, 30);
    return canvas.convertToBlob({ type, quality: 1 });
  }, type);

test('a cut-out stands on white', async ({ browser }) => {
  const { page, module } = await openModule<PhotoModule>(browser, 'src/platform/photo.ts');
  const pixels = await module.evaluate(
    async ({ openPhoto }, file) => {
      // The data holds four bytes for a pixel, row by row, so the first four are the top left
      // corner and the last four the bottom right one. Both are copied into plain arrays, to be
      // compared with plain numbers.
      const { data } = (await openPhoto(file)).pixels;
      return [[...data.slice(0, 4)], [...data.slice(-4)]];
    },
    await drawPhoto(page, 'image/png'),
  );
  // Red was opaque and stays as it was. The see-through corner has to come out as full white with
  // full alpha, not as black or as a pixel that is still see-through.
  expect(pixels).toEqual([
    [255, 0, 0, 255],
    [255, 255, 255, 255],
  ]);
});

test('a photo is turned upright as the phone took it', async ({ browser }) => {
  const { page, module } = await openModule<PhotoModule>(browser, 'src/platform/photo.ts');
  const photo = await module.evaluate(
    async ({ openPhoto }, file) => {
      const jpeg = new Uint8Array(await file.arrayBuffer());
      // An Exif segment with the one entry "turn by 90° to the right", put after the file's start.
      const exif = [
        ...[0xff, 0xe1, 0, 34, 0x45, 0x78, 0x69, 0x66, 0, 0],
        ...[0x4d, 0x4d, 0, 42, 0, 0, 0, 8, 0, 1],
        ...[0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, 6, 0, 0, 0, 0, 0, 0],
      ];
      // A JPEG begins with a marker of two bytes, which has to stay in front, so the file is cut
      // there and the segment put between. The new blob is given no type.
      const turned = new Blob([jpeg.slice(0, 2), new Uint8Array(exif), jpeg.slice(2)]);
      const { width, height, pixels } = await openPhoto(turned);
      // A quarter turn to the right makes 60 × 30 into 30 × 60 and brings the left side to the
      // top. So the first pixel is red, and the last one, whose red channel is the fourth byte
      // from the end, is black. JPEG changes colours a little, hence a threshold instead of exact
      // values.
      return { width, height, top: pixels.data[0] > 200, bottom: pixels.data.at(-4)! > 200 };
    },
    await drawPhoto(page, 'image/jpeg'),
  );
  expect(photo).toEqual({ width: 30, height: 60, top: true, bottom: false });
});

test('a file that is no picture says so, and a thin one keeps its size', async ({ browser }) => {
  const { module } = await openModule<PhotoModule>(browser, 'src/platform/photo.ts');
  const [failure, size] = await module.evaluate(async ({ openPhoto }) => {
    // The failure is made into a string inside the page, so that it comes back as a value beside
    // the size and does not end the evaluation.
    const failure = await openPhoto(new Blob(['no picture'])).catch(String);
    const strip = new OffscreenCanvas(1, 5000);
    // Nothing is drawn, but Chromium refuses to make a blob of an offscreen canvas that has no
    // context yet.
    strip.getContext('2d');
    // With a side of a single pixel, any scaling in proportion would bring the width below 1. The
    // expected 1 × 5000 means that neither side is changed.
    const { width, height } = await openPhoto(await strip.convertToBlob());
    return [failure, `${width} × ${height}`];
  });
  expect(failure).toBe('Error: 图片打不开，请选它的截图');
  expect(size).toBe('1 × 5000');
});

test('a JPEG that lacks its last bytes is opened', async ({ browser }) => {
  const { page, module } = await openModule<PhotoModule>(browser, 'src/platform/photo.ts');
  const pixels = await module.evaluate(
    async ({ openPhoto }, file) => {
      // The two bytes cut off are the marker that ends a JPEG. The type is passed on because
      // `slice` otherwise gives a blob without one. Much red and little green in the first pixel
      // show that the picture was decoded and is not merely blank or white.
      const { data } = (await openPhoto(file.slice(0, -2, file.type))).pixels;
      return [data[0] > 200, data[1] < 50];
    },
    await drawPhoto(page, 'image/jpeg'),
  );
  expect(pixels).toEqual([true, true]);
});

test('a photo may take its time, but not the script that reads it', async ({ browser }) => {
  // `files` is the very map from which the page's requests are answered, so a change to it shows
  // in whatever is requested afterwards.
  const { page, module, files } = await openModule<PhotoModule>(browser, 'src/platform/photo.ts');
  const photo = await drawPhoto(page, 'image/png');
  const open = () =>
    module.evaluate(async ({ openPhoto }, file) => {
      // A failure comes back as its text and a success as the width, so one helper serves both
      // halves of the test.
      const opened = await openPhoto(file).catch(String);
      return typeof opened === 'string' ? opened : opened.width;
    }, photo);
  /** The next request for the address, held back. */
  const request = (address: string) =>
    new Promise<Route>((resolve) => page.route(address, resolve, { times: 1 }));
  const [name, reader] = [...files].find(([name]) => name.includes('photoReader'))!;
  // The reader's own decoding is made to wait for an answer from `/slow`. The original function is
  // kept first, because the replacement calls it. The response lands where the options would be
  // and has none of their fields, so it changes nothing about the decoding.
  const decodeSlowly = `const decode = createImageBitmap;
    self.createImageBitmap = async (file) => decode(file, await fetch('/slow'));`;
  // This has to happen before the first `openPhoto`, which is what makes the page ask for the
  // reader.
  files.set(name, decodeSlowly + reader);
  await page.clock.install();

  // The route is set before the photo is opened, or the request could slip past it. Once it
  // arrives, the script has loaded and is at work on the photo. A minute then passes on the page's
  // clock without a failure, and the answer lets the decoding finish with the width of 60.
  const slow = request('**/slow');
  const width = open();
  const decoding = await slow;
  await page.clock.runFor(60_000);
  await decoding.fulfill();
  expect(await width).toBe(60);

  // Two ways in which the script does not come: its request stays unanswered while 20 seconds pass
  // on the page's clock, or it breaks off at once. Both must end in the same message. Each round
  // sets a new route, since one serves a single request, and a later route goes before that of
  // `openModule`.
  for (const fail of [() => page.clock.runFor(20_000), (script: Route) => script.abort()]) {
    const script = request('**/photoReader*');
    const failure = open();
    await fail(await script);
    expect(await failure).toBe('Error: 请连上网络再试');
  }
});

/** Chooses a file, in the editor or by the button of that name. */
async function choosePhoto(page: Page, file: Buffer, button = '转图'): Promise<void> {
  // The wait begins before the tap and is awaited after it, since the event could otherwise fire
  // unheard.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).tap();
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: file });
}

/** A picture in which the colours run into one another. */
const drawPng = async (page: Page, width: number, height: number, colors = ['black']) => {
  const bytes = await page.evaluate(
    async ({ width, height, colors }) => {
      const canvas = new OffscreenCanvas(width, height);
      const context = canvas.getContext('2d')!;
      const gradient = context.createLinearGradient(0, 0, width, height);
      // Four colours get the stops 0, 0.25, 0.5 and 0.75, and the last colour fills the rest. The
      // default single black gives a picture of one colour, on which the counts of colours below
      // depend.
      for (const [i, color] of colors.entries()) gradient.addColorStop(i / colors.length, color);
      context.fillStyle = gradient;
      context.fillRect(0, 0, width, height);
      // A blob cannot be returned from the page, so its bytes travel as a list of numbers and
      // become a buffer again here.
      return [...new Uint8Array(await (await canvas.convertToBlob()).arrayBuffer())];
    },
    { width, height, colors },
  );
  return Buffer.from(bytes);
};

test.describe('the photo page', () => {
  const apply = (page: Page) => page.getByRole('button', { name: '应用' });
  const beads = (page: Page) => page.getByRole('figure', { name: /^拼豆/ });
  const reading = (page: Page) => beads(page).getByText('施展魔法中...');

  test.beforeEach(async ({ page }) => {
    await openApp(page);
    await openTab(page, '创作');
  });

  test('a photo becomes the picture to edit, once its owner agrees', async ({ page }) => {
    await choosePhoto(page, await drawPng(page, 60, 30));
    // The long side starts at 40 beads, so 60 × 30 becomes 40x20, which is 800 beads. One step of
    // the slider makes it 45, and half of that, 22.5, is rounded up to 23.
    await expect(beads(page)).toHaveText('拼豆 40x20');
    await expect(page.getByRole('definition')).toHaveText(['40x20', '1 种', '800']);
    await page.getByRole('slider', { name: '长边格数' }).press('ArrowRight');
    await expect(beads(page)).toHaveText('拼豆 45x23');
    await apply(page).tap();
    await expect(page.getByRole('status')).toHaveText('转好啦～ 45x23，1种颜色');
    await expect(page.getByRole('heading', { name: '45x23 画布' })).toBeVisible();

    // Now the editor holds a picture, so applying asks first. A refusal leaves the photo page with
    // its beads as they were, and the same button can be tapped again.
    await choosePhoto(page, await drawPng(page, 30, 60));
    await apply(page).tap();
    await page.getByRole('button', { name: '取消' }).tap();
    await expect(beads(page)).toHaveText('拼豆 20x40');
    await apply(page).tap();
    await page.getByRole('button', { name: '继续' }).tap();
    await expect(page.getByRole('heading', { name: '20x40 画布' })).toBeVisible();
  });

  test('a photo of any proportions shows whole beside its beads', async ({ page }) => {
    /** The sides at which a picture is cut off or covered. */
    const hiddenSides = () =>
      page
        .getByRole('figure')
        .locator('canvas')
        .evaluateAll((pictures) =>
          pictures.map((picture) => {
            // Each side is probed at its middle, one pixel inside the picture. `elementFromPoint`
            // gives whatever lies on top there, or null beyond the screen, so a covered side and
            // one that is cut off are both reported.
            const { left, right, top, bottom } = picture.getBoundingClientRect();
            const sides = {
              left: [left + 1, (top + bottom) / 2],
              right: [right - 1, (top + bottom) / 2],
              top: [(left + right) / 2, top + 1],
              bottom: [(left + right) / 2, bottom - 1],
            } as const;
            const names = Object.keys(sides) as (keyof typeof sides)[];
            return names.filter((side) => document.elementFromPoint(...sides[side]) !== picture);
          }),
        );
    for (const [width, height] of [
      [20, 400],
      [90, 200],
      [100, 100],
      [160, 90],
      [400, 20],
    ]) {
      await choosePhoto(page, await drawPng(page, width, height));
      for (const size of [
        { width: 320, height: 568 },
        { width: 360, height: 800 },
      ]) {
        await page.setViewportSize(size);
        // Two empty lists also require that there are exactly two pictures, the photo and its
        // beads. It is polled because the layout may follow the new size a little later.
        await expect.poll(hiddenSides, `${width} × ${height}`).toEqual([[], []]);
      }
      await page.getByRole('button', { name: '返回' }).tap();
    }
  });

  test('each option changes the beads', async ({ page }) => {
    await choosePhoto(page, await drawPng(page, 60, 30, ['red', 'yellow', 'blue', 'black']));
    await expect(apply(page)).toBeVisible();
    const picture = () =>
      page
        .getByRole('figure')
        .last()
        .locator('canvas')
        .evaluate((canvas: HTMLCanvasElement) => canvas.toDataURL());
    for (const change of [
      () => page.getByRole('slider', { name: '长边格数' }).press('ArrowLeft'),
      () => page.getByRole('slider', { name: '颜色数量' }).press('Home'),
      () => page.getByRole('switch', { name: 'Floyd-Steinberg 抖动' }).tap(),
      () => page.getByRole('button', { name: '蓝色系' }).tap(),
    ]) {
      // The changes add up, so each is compared with the picture just before it and not with the
      // first one. The function's source serves as the message, to tell which option had no
      // effect.
      const before = await picture();
      await change();
      await expect.poll(picture, `${change}`).not.toBe(before);
    }
  });

  test('a cancelled choice leaves the page, or lets one choose again', async ({ page }) => {
    const title = page.getByRole('heading', { name: '魔法转图' });
    // The test cannot press cancel in the browser's own file dialog, so it sends the input the
    // event that the browser would send.
    const cancel = () => page.locator('input[type=file]').last().dispatchEvent('cancel');
    const chooser = () => page.waitForEvent('filechooser');
    await Promise.all([chooser(), page.getByRole('button', { name: '转图' }).tap()]);
    // Older browsers don't tell.
    await Promise.all([chooser(), page.getByRole('button', { name: '选择照片' }).tap()]);
    await expect(title).toBeVisible();
    await cancel();
    await expect(title).toBeHidden();
  });

  test('of photos chosen in a row one at a time is read, and none that was left', async ({
    page,
  }) => {
    const readers: Route[] = [];
    // The requests are only collected here, and each waits until the test continues it.
    await page.route('**/photoReader*', (route) => readers.push(route));
    for (const width of [10, 20, 30]) {
      await choosePhoto(page, await drawPng(page, width, 30));
      await expect(reading(page)).toBeVisible();
      // The first two photos are left while the first is still being read; the third stays open.
      if (width < 30) await page.getByRole('button', { name: '返回' }).tap();
    }
    await readers[0].continue();
    await expect.poll(() => readers.length).toBe(2);
    await readers[1].continue();
    // Only the third photo, 30 × 30, gives a square of 40x40. With two requests in all, the second
    // photo was skipped without its reader ever being loaded.
    await expect(beads(page)).toHaveText('拼豆 40x40');
    await expect(apply(page)).toBeVisible();
    expect(readers).toHaveLength(2);
  });

  test('an option chosen while the photo is read is in what is handed over', async ({ page }) => {
    // The promise sets `read` as soon as it is made, so calling it later lets the script through.
    // The slider is moved before that, while there are no beads yet.
    let read = () => {};
    const released = new Promise<void>((resolve) => {
      read = resolve;
    });
    await page.route('**/photoReader*', async (route) => {
      await released;
      await route.continue();
    });
    await choosePhoto(page, await drawPng(page, 60, 30));
    await expect(reading(page)).toBeVisible();
    await expect(apply(page)).toBeHidden();
    await page.getByRole('slider', { name: '长边格数' }).press('ArrowRight');
    read();
    await apply(page).tap();
    await expect(page.getByRole('heading', { name: '45x23 画布' })).toBeVisible();
  });

  test('a finger that scrolls the options over a slider does not move it', async ({ page }) => {
    await page.setViewportSize({ width: 320, height: 568 });
    await choosePhoto(page, await drawPng(page, 60, 30));
    await expect(apply(page)).toBeVisible();
    const slider = page.getByRole('slider', { name: '长边格数' });
    const { x, y, width } = await boxOf(slider);
    const touch = await touchScreen(page);
    const start = { x: x + 0.8 * width, y: y + 20 };
    await touch('touchStart', start);
    for (let way = 0; way <= 100; way += 10)
      await touch('touchMove', { ...start, y: start.y - way });
    await touch('touchEnd');
    // That the slider has moved up shows that the page did scroll. Without this, the unchanged
    // value below would prove nothing.
    await expect.poll(async () => (await slider.boundingBox())!.y).toBeLessThan(y);
    await expect(slider).toHaveValue('40');
    await expect(beads(page)).toHaveText('拼豆 40x20');
  });

  test('a file that is no picture says what to do, and another can be chosen', async ({ page }) => {
    await choosePhoto(page, Buffer.from('no picture'));
    const failure = page.getByRole('alert');
    await expect(failure).toHaveText('哎呀，预览出错了～ 图片打不开，请选它的截图');
    await expect(apply(page)).toBeHidden();
    await expect(page.getByText('总珠数')).toBeHidden();
    await choosePhoto(page, await drawPng(page, 60, 30), '选择照片');
    await expect(apply(page)).toBeVisible();
    await expect(failure).toBeHidden();
    // Neither the broken file nor the photo that was not applied has touched the editor's canvas.
    await page.getByRole('button', { name: '返回' }).tap();
    await expect(page.getByRole('heading', { name: '10x10 画布' })).toBeVisible();
  });
});
