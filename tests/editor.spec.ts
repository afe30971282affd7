import { expect, type Page, test } from '@playwright/test';
import { canvasOf, openApp, openTab, picture as pictureIn, reloadAfter, touchScreen } from './app';

type Cell = readonly [x: number, y: number];

/** Fingers on the cells of the canvas. */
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
    lift: () => touch('touchEnd'),
  };
}

const picture = (page: Page) => pictureIn(canvasOf(page));

const EMPTY = Array(10).fill('.'.repeat(10)).join('\n');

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

test('two fingers leave no beads', async ({ page }) => {
  const fingers = await fingersOn(page);
  // On a busy machine the second finger would come too late to belong to the first.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await fingers.at('touchStart', [2, 2]);
  await page.clock.runFor(100);
  expect(await picture(page)).not.toBe(EMPTY);
  await fingers.at('touchStart', [2, 2], [4, 4]);
  await fingers.at('touchMove', [1, 1], [6, 6]);
  await fingers.at('touchMove', [0, 0], [9, 9]);
  await fingers.lift();
  expect(await picture(page)).toBe(EMPTY);
  await expect(page.getByRole('button', { name: '撤销' })).toBeDisabled();
  // They enlarge the page.
  expect(await page.evaluate(() => visualViewport!.scale)).toBeGreaterThan(1.5);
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
