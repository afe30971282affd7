import { expect, type Page, test } from '@playwright/test';
import {
  boxOf,
  canvasOf,
  openApp,
  openTab,
  picture as pictureIn,
  reloadAfter,
  restFinger,
  touchScreen,
} from './app';

type Cell = readonly [x: number, y: number];

/** Fingers on the cells of the canvas, and beside them. */
async function fingersOn(page: Page) {
  const touch = await touchScreen(page);
  return {
    async at(type: 'touchStart' | 'touchMove', ...cells: Cell[]) {
      const box = (await page.getByRole('img', { name: '画布' }).boundingBox())!;
      const points = cells.map(([x, y]) => ({
        x: box.x + ((x + 0.5) * box.width) / 10,
        y: box.y + ((y + 0.5) * box.height) / 10,
      }));
      await touch(type, ...points);
    },
    /** Lifts all, or the one at this place in the list. */
    lift: (id?: number) => touch('touchEnd', ...(id === undefined ? [] : [{ x: 0, y: 0, id }])),
  };
}

const picture = (page: Page) => pictureIn(canvasOf(page));

const scaleOf = (page: Page) => page.evaluate(() => visualViewport!.scale);

const EMPTY = Array(10).fill('.'.repeat(10)).join('\n');
const BESIDE: Cell = [0, 12];
const ON_THE_EDGE: Cell = [9.8, 5];

test.beforeEach(async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  await expect(page.getByRole('img', { name: '画布' })).toBeVisible();
});

test('a quick finger draws without gaps, also when it lifts beside the canvas', async ({
  page,
}) => {
  const fingers = await fingersOn(page);
  await fingers.at('touchStart', [0, 0]);
  await fingers.at('touchMove', [6, 0]);
  await fingers.at('touchMove', [14, 0]);
  await fingers.lift();
  await expect.poll(() => picture(page)).toBe(EMPTY.replace('..........', '##########'));

  await fingers.at('touchStart', [3, 9]);
  await fingers.lift();
  await expect.poll(async () => (await picture(page)).slice(-10)).toBe('...#......');
  await page.getByRole('button', { name: '撤销' }).tap();
  await page.getByRole('button', { name: '撤销' }).tap();
  await expect.poll(() => picture(page)).toBe(EMPTY);
  await expect(page.getByRole('button', { name: '撤销' })).toBeDisabled();
});

test('with the keyboard the palette is one stop, and the arrows choose a colour', async ({
  page,
}) => {
  const chosen = page.getByRole('toolbar', { name: '颜色' }).locator('[aria-pressed="true"]');
  const isChosen = async (code: string) => {
    await expect(chosen).toHaveAccessibleName(code);
    await expect(chosen).toBeFocused();
  };
  await page.getByRole('button', { name: '马卡龙' }).focus();
  await page.keyboard.press('Tab');
  await page.keyboard.press('ArrowRight');
  await isChosen('A1');
  await page.keyboard.press('ArrowDown');
  await isChosen('A11');
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.press('ArrowUp');
  await page.keyboard.press('ArrowUp');
  await isChosen('H7');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('toolbar').locator(':focus')).toHaveCount(0);
});

test('a tap right after a quick stroke counts', async ({ page }) => {
  const fingers = await fingersOn(page);
  const chosen = page.getByRole('toolbar', { name: '颜色' }).locator('[aria-pressed="true"]');
  for (const code of ['A1', 'A2', 'A3', 'A4']) {
    const { x, y } = (await page.getByRole('button', { name: code, exact: true }).boundingBox())!;
    await fingers.at('touchStart', [1, 1]);
    for (const column of [2, 4, 6, 8]) await fingers.at('touchMove', [column, 1]);
    await fingers.lift();
    await page.touchscreen.tap(x + 10, y + 10);
    await expect(chosen).toHaveAccessibleName(code);
  }
});

/** On a busy machine the second finger would come too late to belong to the first. */
async function stopClock(page: Page) {
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
}

for (const { place, second } of [
  { place: 'on the canvas', second: [4, 4] },
  { place: 'beside the canvas', second: BESIDE },
] as const)
  test(`two fingers enlarge the page and leave no beads, the second one ${place}`, async ({
    page,
  }) => {
    const fingers = await fingersOn(page);
    await stopClock(page);
    await fingers.at('touchStart', [2, 6]);
    await page.clock.runFor(100);
    await expect.poll(() => picture(page)).not.toBe(EMPTY);
    await fingers.at('touchStart', [2, 6], second);
    // They may rest before they part.
    await page.clock.runFor(900);
    for (const way of [1, 2, 3]) {
      const apart = [second[0] + way, second[1] + way] as const;
      await fingers.at('touchMove', [2 - way, 6 - way], apart);
    }
    await fingers.lift();
    await expect.poll(() => picture(page)).toBe(EMPTY);
    await expect(page.getByRole('button', { name: '撤销' })).toBeDisabled();
    await expect.poll(() => scaleOf(page)).toBeGreaterThan(1.2);
  });

test('a second finger enlarges the page also when the first has moved', async ({ page }) => {
  const fingers = await fingersOn(page);
  await stopClock(page);
  await fingers.at('touchStart', [2, 2]);
  for (const column of [3, 4]) await fingers.at('touchMove', [column, 2]);
  await fingers.at('touchStart', [4, 2], [5, 5]);
  for (const way of [1, 2, 3]) await fingers.at('touchMove', [4 - way, 2], [5, 5]);
  await fingers.lift();
  await expect.poll(() => picture(page)).toBe(EMPTY);
  await expect.poll(() => scaleOf(page)).toBeGreaterThan(1.2);
});

for (const [place, thumb] of Object.entries({ beside: BESIDE, 'on the edge of': ON_THE_EDGE })) {
  test(`a thumb that rests ${place} the canvas leaves the other hand alone`, async ({ page }) => {
    const fingers = await fingersOn(page);
    await fingers.at('touchStart', thumb);
    await restFinger(page);
    for (const row of [0, 1]) {
      await fingers.at('touchStart', thumb, [0, row]);
      for (const column of [2, 5, 9]) await fingers.at('touchMove', thumb, [column, row]);
      await fingers.lift(1);
    }
    await expect
      .poll(() => picture(page))
      .toBe(EMPTY.replace(/(\.{10}\n){2}/, `${'#'.repeat(10)}\n`.repeat(2)));
    expect(await scaleOf(page)).toBe(1);
  });

  test(`a thumb that comes ${place} the canvas leaves the stroke alone, and the next`, async ({
    page,
  }) => {
    const fingers = await fingersOn(page);
    await fingers.at('touchStart', [0, 0]);
    for (const column of [1, 2, 3]) await fingers.at('touchMove', [column, 0]);
    await fingers.at('touchStart', [3, 0], thumb);
    for (const column of [4, 5, 6, 7, 8, 9]) await fingers.at('touchMove', [column, 0], thumb);
    await fingers.lift(0);
    await fingers.at('touchStart', [0, 1], thumb);
    for (const column of [2, 5, 9]) await fingers.at('touchMove', [column, 1], thumb);
    await fingers.lift();
    await expect
      .poll(() => picture(page))
      .toBe(EMPTY.replace(/(\.{10}\n){2}/, `${'#'.repeat(10)}\n`.repeat(2)));
    expect(await scaleOf(page)).toBe(1);
  });
}

test('thumbs that dab in turn leave both beads, though one comes before the other goes', async ({
  page,
}) => {
  const fingers = await fingersOn(page);
  await fingers.at('touchStart', [1, 1]);
  await expect.poll(() => picture(page)).toContain('.#........');
  await fingers.at('touchStart', [1, 1], [8, 8]);
  await fingers.lift(0);
  await fingers.lift(1);
  await expect.poll(() => picture(page)).toContain('........#.');
  expect(await picture(page)).toContain('.#........');
});

test('a stroke ends when the phone is turned', async ({ page }) => {
  const fingers = await fingersOn(page);
  await stopClock(page);
  await fingers.at('touchStart', [0, 0]);
  await fingers.at('touchMove', [4, 0]);
  await page.clock.runFor(900);
  await page.setViewportSize({ width: 800, height: 360 });
  for (const row of [5, 9]) await fingers.at('touchMove', [7, row]);
  await fingers.lift();
  expect(await picture(page)).toBe(EMPTY.replace('.....', '#####'));
});

for (const { touchType, isKept } of [
  // Else the iPad would take every other dab for handwriting.
  { touchType: 'stylus', isKept: true },
  // Else a second finger might not enlarge the page.
  { touchType: 'direct', isKept: false },
])
  test(`a move on an iPad, of the type ${touchType}, is ${isKept ? 'kept from' : 'left to'} it`, async ({
    page,
  }) => {
    await page.addInitScript((touchType) => {
      CSS.supports = (name: string) => name === '-webkit-touch-callout';
      Object.defineProperty(Touch.prototype, 'touchType', { value: touchType });
      const tell = (event: Event) => {
        document.title = event.defaultPrevented ? 'kept' : 'left';
      };
      addEventListener('touchmove', (event) => setTimeout(tell, 0, event));
    }, touchType);
    await page.reload();
    await openTab(page, '创作');
    await boxOf(canvasOf(page));
    const fingers = await fingersOn(page);
    await fingers.at('touchStart', [1, 1]);
    await fingers.at('touchMove', [3, 1]);
    await fingers.lift();
    await expect(page).toHaveTitle(isKept ? 'kept' : 'left');
  });

test('an unsaved picture is there again after a reload at once, and in no other tab', async ({
  page,
  context,
}) => {
  const fingers = await fingersOn(page);
  // What the start still has to store would hold up the stroke.
  await page.waitForLoadState('networkidle');
  await reloadAfter(page, async () => {
    await fingers.at('touchStart', [4, 4]);
    await fingers.lift();
  });
  await openTab(page, '创作');
  await expect.poll(() => picture(page)).toContain('....#.....');

  const other = await context.newPage();
  await openApp(other);
  await openTab(other, '创作');
  await expect(other.getByRole('img', { name: '画布' })).toBeVisible();
  expect(await picture(other)).toBe(EMPTY);

  await page.close();
  const next = await context.newPage();
  await openApp(next);
  await openTab(next, '创作');
  await expect.poll(() => picture(next)).toContain('....#.....');
});
