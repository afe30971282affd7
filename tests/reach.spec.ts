/*
 * Checks with real touches what a finger can reach, since Playwright's own actions would scroll
 * there unasked. `swipeTo` repeats a swipe until `isInReach` finds the target uncovered on the
 * screen, and the tests use it to get to the ends of rows, tabs and lists. Others compare the
 * places of elements, or read the painted pixels to see that a tap landed where it should.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { canvasOf, openApp, openTab, store, touchScreen } from './app';

type Point = Record<'x' | 'y', number>;

/** Draws a finger over the screen, in steps: after a jump the browser would swallow the next tap. */
async function swipe(page: Page, from: Point, to: Point): Promise<void> {
  const touch = await touchScreen(page);
  await touch('touchStart', from);
  // Ten steps of 0.1 add up to slightly less than 1. The limit lies halfway between the tenth and
  // the eleventh step, so rounding can neither drop the last step nor add one.
  for (let way = 0.1; way < 1.05; way += 0.1) {
    await touch('touchMove', {
      x: from.x + way * (to.x - from.x),
      y: from.y + way * (to.y - from.y),
    });
  }
  await touch('touchEnd');
}

/**
 * Whether a finger on the middle of something meets it. Playwright's `tap` first scrolls there by
 * itself, and its `toBeVisible` sees no covers.
 */
const isInReach = (target: Locator): Promise<boolean> =>
  target.evaluateAll((found) =>
    found.some((element) => {
      const { x, y, width, height } = element.getBoundingClientRect();
      // Beyond the screen this gives null, which no element contains, so a target that is scrolled
      // away counts as out of reach.
      const met = document.elementFromPoint(x + width / 2, y + height / 2);
      // For a text inside a button the whole button counts, as a tap anywhere on it does the same.
      // With several matches, one in reach is enough; with none, the answer is false.
      return (element.closest('button') ?? element).contains(met);
    }),
  );

/** Swipes, again and again, until a finger can reach something. */
const swipeTo = (target: Locator, from: Point, to: Point): Promise<void> =>
  expect
    .poll(
      async () => {
        // The swipe comes before the look, so there is at least one even if the target is in reach
        // already. The interval of 0 starts the next without a pause.
        await swipe(target.page(), from, to);
        return isInReach(target);
      },
      { intervals: [0] },
    )
    .toBe(true);

/** The last chip of a row, when it comes to light after a tap, could push the whole page aside. */
const expectTabsInPlace = async (page: Page) =>
  expect((await page.getByRole('navigation').boundingBox())!.x).toBe(0);

test('a colour that a finger has scrolled to is painted just as the catalogue has it', async ({
  page,
}) => {
  await openApp(page);
  await openTab(page, '创作');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  for (const pen of ['画笔', '橡皮', '画笔']) await button(pen).tap();
  await swipe(page, { x: 180, y: 720 }, { x: 180, y: 640 });
  // The row is measured only after the swipe upwards, which may have moved it. The sideways swipe
  // then runs 10 pixels below its upper edge.
  const { y } = (await button('全部').boundingBox())!;
  await swipeTo(button('马卡龙'), { x: 340, y: y + 10 }, { x: 20, y: y + 10 });
  // So far nothing was chosen.
  await expect(button('橡皮')).toBeVisible();
  await button('马卡龙').tap();
  await expect(button('H7')).toBeHidden();
  await button('G16').tap();
  await expect(button('G16')).toHaveCSS('background-color', 'rgb(242, 216, 193)');
  // It has sprung back.
  await expect(button('G16')).toHaveCSS('scale', 'none');
  await expectTabsInPlace(page);

  const canvas = page.getByRole('img', { name: '画布' });
  await canvas.click({ position: { x: 100, y: 10 } });
  const colors = () =>
    canvas.evaluate((surface) => {
      // This reads ten pixels of the top row and leaves out channels that are 0, so empty pixels
      // vanish. What remains equals the four channels of one bead only if exactly one pixel is
      // painted. It works because this colour has no channel of 0.
      const { data } = surface.querySelector('canvas')!.getContext('2d')!.getImageData(0, 0, 10, 1);
      return [...data].filter((channel) => channel > 0);
    });
  const bead = [242, 216, 193, 255];
  await expect.poll(colors).toEqual(bead);
  await button('撤销').tap();
  await expect.poll(colors).toEqual([]);
  await button('重做').tap();
  await expect.poll(colors).toEqual(bead);
});

test('a finger that starts on a toast scrolls what lies behind it', async ({ page }) => {
  await openApp(page);
  await openTab(page, '模板');
  const first = page.getByRole('listitem').first();
  const { y } = (await first.boundingBox())!;
  // It stays as long as the test needs.
  await page.clock.install();
  // The page's clock jumps a minute ahead and stands still, so a timer set by the following tap
  // does not run out.
  await page.clock.pauseAt(Date.now() + 60_000);
  await first.getByRole('button', { name: '收藏' }).tap();
  const toast = (await page.getByText('已收藏').boundingBox())!;
  // The finger starts 20 pixels below the toast's upper edge and moves up by 200.
  await swipe(page, { x: 180, y: toast.y + 20 }, { x: 180, y: toast.y - 180 });
  await expect.poll(async () => (await first.boundingBox())?.y).toBeLessThan(y - 100);
  await expect(page.getByText('已收藏')).toBeVisible();
});

test('a high picture lies whole between the tools and the palette', async ({ page }) => {
  // The draft has to be stored before the app opens. It needs one code for each bead: 10 × 30
  // makes 300.
  await store(page, { 'draft/1': { width: 10, height: 30, codes: new Array(300).fill('A1') } });
  await openApp(page);
  await openTab(page, '创作');
  await expect(page.getByRole('heading', { name: '10x30' })).toBeVisible();
  const box = async (target: Locator) => (await target.boundingBox())!;
  const { y, height } = await box(canvasOf(page));
  const tools = await box(page.getByRole('button', { name: '尺寸' }));
  // The upper edge must lie below the tools and the lower edge above the palette's first row, so
  // neither covers the picture.
  expect(y).toBeGreaterThan(tools.y + tools.height);
  expect(y + height).toBeLessThan((await box(page.getByRole('button', { name: '全部' }))).y);
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('a finger reaches the end of the agreement, while its answers stay in sight', async ({
    page,
  }) => {
    // The agreement itself is tested here, so the page is opened directly and nothing is agreed
    // to.
    await page.goto('/');
    const answers = ['不同意', '同意'].map((name) =>
      page.getByRole('button', { name, exact: true }),
    );
    for (const answer of answers) await expect.poll(() => isInReach(answer)).toBe(true);
    await swipeTo(page.getByText('如您已阅读并同意政策'), { x: 160, y: 360 }, { x: 160, y: 160 });
    // Unlike before the swipe, there is no waiting: the answers must not have moved away at all.
    for (const answer of answers) expect(await isInReach(answer)).toBe(true);
  });

  test('a finger reaches the end of every tab, of the toolbox and of the list of beads', async ({
    page,
  }) => {
    await openApp(page);
    // Each swipe covers 350 of the screen's 568 pixels, and starts and ends well inside it.
    const swipeUpTo = (target: Locator) => swipeTo(target, { x: 160, y: 480 }, { x: 160, y: 130 });
    const openByTile = async (name: string) => {
      await openTab(page, '首页');
      await page.getByRole('button', { name }).tap();
    };
    await swipeUpTo(page.getByText('小贴士'));
    await openByTile('魔法转图');
    await swipeUpTo(page.getByRole('button', { name: 'M15' }));
    await openByTile('模板小屋');
    const { y } = (await page.getByRole('tab', { name: '全部' }).boundingBox())!;
    const magic = page.getByRole('tab', { name: '魔法' });
    await swipeTo(magic, { x: 300, y: y + 10 }, { x: 20, y: y + 10 });
    await magic.tap();
    const template = page.getByRole('button', { name: /^龙蛋/ });
    await swipeUpTo(template);
    await expectTabsInPlace(page);
    // The template is put to use so that the list of beads has entries to scroll through.
    await template.tap();
    await page.getByRole('button', { name: '使用模板' }).tap();
    await page.getByRole('button', { name: '清单' }).tap();
    await swipeUpTo(page.getByRole('listitem').last());
    await page.getByRole('button', { name: '返回' }).tap();
    await openByTile('工具箱');
    await swipeUpTo(page.getByRole('button', { name: '清空画布' }));
    await openTab(page, '我的');
    await swipeUpTo(page.getByRole('button', { name: '撤回同意隐私政策' }));
    await openTab(page, '创作');
    // The toolbox is tried twice: above as a page opened from its tile, here as a dialog over the
    // editor.
    await page.getByRole('button', { name: '工具箱' }).tap();
    await swipeUpTo(page.getByRole('dialog').getByRole('button', { name: '清空画布' }));
  });
});

test('on a page enlarged to 200 %, templates show their picture, and 导出 lies within', async ({
  page,
}) => {
  // Enlarging to 200 % halves the page's pixels in both directions, so 360 × 800 becomes 180 ×
  // 400.
  await page.setViewportSize({ width: 180, height: 400 });
  await openApp(page);
  await openTab(page, '模板');
  const picture = page.getByRole('listitem').first().locator('img');
  await expect.poll(async () => (await picture.boundingBox())?.height).toBeGreaterThan(60);
  await openTab(page, '创作');
  // The ratio of 1 asks for the whole button, and this check does not scroll to it.
  await expect(page.getByRole('button', { name: '导出' })).toBeInViewport({ ratio: 1 });
});
