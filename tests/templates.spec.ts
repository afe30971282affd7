/*
 * Checks the way of a template from its card to the canvas, and the hearts that mark favourites,
 * by working the app like a user. Small locator helpers find a card, its heart and the names
 * shown; openCategory starts the app and goes to one category. Pictures are compared by their
 * pixels, places in the list by the position that a card states in its ARIA attribute. Hearts are
 * checked again after reloads and in a second page, as they are stored in the browser and shared
 * by its tabs.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { openApp, openTab, reloadAfter, store } from './app';

const card = (page: Page, name: string) =>
  page.getByRole('listitem').filter({ has: page.getByText(name, { exact: true }) });

/**
 * The name of the template is part of the label, so hearts can be told apart without going through
 * their cards.
 */
const heart = (page: Page, name: string) =>
  page.getByRole('button', { name: `收藏「${name}」`, exact: true });

/**
 * This reads the list as it is at that moment and doesn't wait. Callers first wait for a card or
 * poll.
 */
const shownNames = (page: Page) => page.getByRole('listitem').locator('b').allTextContents();

async function openCategory(page: Page, name: string) {
  await openApp(page);
  await openTab(page, '模板');
  await page.getByRole('tab', { name }).tap();
}

/** What a picture shows, pixel for pixel. */
const pixelsOf = (picture: Locator) =>
  picture.evaluate(async (element: HTMLImageElement | HTMLCanvasElement) => {
    // Takes an image or a canvas at its own size in pixels, not at the size it is shown, so a
    // small card and a large canvas can be compared.
    const { width, height } = await createImageBitmap(element);
    const context = new OffscreenCanvas(width, height).getContext('2d')!;
    context.drawImage(element, 0, 0, width, height);
    // The bytes become one string of numbers, which passes from the page to the test and can be
    // compared with ===.
    return `${context.getImageData(0, 0, width, height).data}`;
  });

test('a template is on the canvas two taps after it was seen, and saved as it was', async ({
  page,
}) => {
  await openCategory(page, '服饰');
  const seen = await pixelsOf(card(page, '毛线帽').getByRole('presentation'));
  await card(page, '毛线帽').getByRole('button').first().tap();
  const sheet = page.getByRole('dialog', { name: '毛线帽' });
  await expect(sheet).toContainText('服饰  ·  40×40');
  await sheet.getByRole('button', { name: '使用模板' }).tap();
  await expect(page.getByRole('status')).toHaveText('已加载「毛线帽」 40×40');
  const canvas = page.getByRole('img', { name: '画布' }).locator('canvas');
  // Compared outside expect, so that a failure reports false and doesn't print two very long
  // strings.
  expect((await pixelsOf(canvas)) === seen).toBe(true);

  await page.getByRole('button', { name: '保存' }).tap();
  await openTab(page, '首页');
  const work = page.getByRole('figure').filter({ hasText: '毛线帽' });
  expect((await pixelsOf(work.locator('canvas'))) === seen).toBe(true);
});

test('the question before a picture is covered tells what becomes of it', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  await page.getByRole('img', { name: '画布' }).tap();
  // Ends at the question and doesn't answer it, so each caller can check the wording and cancel,
  // which keeps the canvas for the next round.
  const takeTemplate = async () => {
    await openTab(page, '模板');
    await card(page, '草莓').getByRole('button').first().tap();
    await page.getByRole('button', { name: '使用模板' }).tap();
  };
  const question = page.getByRole('dialog', { name: '替换当前画布？' });
  await takeTemplate();
  await expect(question).toContainText('当前画布有未保存的内容');
  await question.getByRole('button', { name: '取消' }).tap();
  await page.getByRole('button', { name: '保存' }).tap();
  // Saving has to be finished before the next question, or it would still speak of unsaved
  // content.
  await expect(page.getByRole('status')).toContainText('保存成功');
  await takeTemplate();
  await expect(question).toContainText('不能再改');
  await question.getByRole('button', { name: '取消' }).tap();
  await openTab(page, '首页');
  await page.getByRole('button', { name: '查看全部' }).tap();
  await page.getByRole('button', { name: '删除' }).tap();
  await page.getByRole('button', { name: '确定删除' }).tap();
  await page.getByRole('button', { name: '返回' }).tap();
  await takeTemplate();
  // The picture was saved, but its work has been deleted since. What is on the canvas is kept
  // nowhere else, so it counts as unsaved again.
  await expect(question).toContainText('当前画布有未保存的内容');
});

test('the pinned templates come first, and the others stay where they are', async ({ page }) => {
  await openApp(page);
  await openTab(page, '模板');
  await expect(card(page, '草莓')).toBeVisible();
  const names = await shownNames(page);
  expect(names.slice(0, 2)).toEqual(['草莓', '冰淇淋']);
  await heart(page, '草莓').tap();
  // Leaving the tab and coming back gives the list a chance to sort itself anew. A heart must not
  // move its card.
  await openTab(page, '工具');
  await openTab(page, '模板');
  await expect(heart(page, '草莓')).toHaveAttribute('aria-pressed', 'true');
  await expect.poll(() => shownNames(page)).toEqual(names);
});

test('a heart is there again when the page is closed right after it', async ({ page }) => {
  await openCategory(page, '魔法');
  // The reload follows the tap directly, so a heart that was stored only after a delay would be
  // lost.
  await reloadAfter(page, () => heart(page, '小龙').tap());
  await openTab(page, '模板');
  await page.getByRole('tab', { name: '魔法' }).tap();
  await expect(heart(page, '小龙')).toHaveAttribute('aria-pressed', 'true');
});

test('a heart changes only its own template, in every tab', async ({ page, context }) => {
  await openCategory(page, '魔法');
  // Pages of one context share their storage, like two tabs of one browser.
  const other = await context.newPage();
  await openCategory(other, '魔法');
  await heart(page, '小龙').tap();
  await expect(page.getByRole('status')).toHaveText('已收藏「小龙」～');
  await expect(heart(other, '小龙')).toHaveAttribute('aria-pressed', 'true');

  await heart(page, '精灵').tap();
  await expect(heart(other, '精灵')).toHaveAttribute('aria-pressed', 'true');
  // The stored favourites go from 小龙 to 小龙 and 精灵, and then to 精灵 alone. If this page wrote back
  // an older list of its own, the heart that the other page has just set would be lost. The reload
  // shows what was really stored.
  await heart(other, '小龙').tap();
  await expect(other.getByRole('status')).toHaveText('已取消收藏');
  await other.reload();
  await openTab(other, '模板');
  await other.getByRole('tab', { name: '魔法' }).tap();
  await expect(heart(other, '精灵')).toHaveAttribute('aria-pressed', 'true');
  await expect(heart(other, '小龙')).toHaveAttribute('aria-pressed', 'false');
});

test('every template can be reached, and each list keeps its place', async ({ page }) => {
  await openCategory(page, '植物');
  // The element around the list is the one that scrolls, not the list itself.
  const list = page.getByRole('list').locator('..');
  await list.evaluate((element) => element.scrollTo(0, element.scrollHeight));
  await expect(card(page, '四叶草')).toBeInViewport();
  await openTab(page, '工具');
  await openTab(page, '模板');
  await expect(card(page, '四叶草')).toBeInViewport();
  await page.getByRole('tab', { name: '动物' }).tap();
  // The new category has to show its first card: the place of the other list must not carry over.
  await expect(card(page, '小猫')).toBeInViewport();
});

test('the templates in sight stay there when the phone is turned', async ({ page }) => {
  await openApp(page);
  await openTab(page, '模板');
  const list = page.getByRole('list').locator('..');
  await expect(card(page, '草莓')).toBeVisible();
  await list.evaluate((element) => element.scrollTo(0, element.scrollHeight * 0.6));
  const firstSeen = () =>
    list.evaluate((element) => {
      const { top } = element.getBoundingClientRect();
      const cards = [...element.querySelectorAll('li')];
      // The first card that reaches below the upper edge counts, even if it is partly hidden. Its
      // stated position is used and not its index among the items found, so the number holds even
      // if only part of the list is in the document.
      const first = cards.find((each) => each.getBoundingClientRect().bottom > top);
      return Number(first?.ariaPosInSet);
    });
  // Waits until the list has caught up with the scrolling; only then is the position worth
  // remembering.
  await expect.poll(firstSeen).toBeGreaterThan(200);
  const seen = await firstSeen();
  for (const [width, height] of [
    [800, 360],
    [320, 568],
    [360, 800],
  ]) {
    // The sizes follow one another without scrolling back, so a shift of even one card at any turn
    // would show.
    await page.setViewportSize({ width, height });
    await expect.poll(firstSeen).toBe(seen);
  }
});

test('Tab and Shift+Tab go from card to card through the list, wherever it was scrolled', async ({
  page,
}) => {
  await openCategory(page, '动物');
  await expect(card(page, '小猫')).toBeVisible();
  const press = async (key: string) => {
    await page.keyboard.press(key);
    // Focus outside a card gives NaN, which matches none of the expected positions.
    return page.evaluate(() => Number(document.activeElement!.closest('li')?.ariaPosInSet));
  };
  // Each card has two stops: itself and its heart.
  const stops = Array.from({ length: 40 }, (_, stop) => 1 + Math.floor(stop / 2));
  // Forty presses should give 1, 1, 2, 2 and so on up to 20, 20.
  const forth: number[] = [];
  for (const _ of stops) forth.push(await press('Tab'));
  expect(forth).toEqual(stops);

  const focused = page.locator(':focus');
  // The wheel goes far up and then far down, so the focused heart of card 20 is out of sight both
  // ways. It has to keep the focus, or the next key would start from somewhere else.
  for (const way of [-9000, 9000]) {
    await page.mouse.move(180, 500);
    await page.mouse.wheel(0, way);
    await expect(focused).not.toBeInViewport();
    // The list still rolls on.
    await (await focused.elementHandle())!.waitForElementState('stable');
  }
  const back = [await press('Shift+Tab')];
  await expect(focused).toBeInViewport();
  // One press is done and 38 follow, which makes 39: 20, 19, 19 and so on down to 1, 1. The 20
  // appears once, because the way back starts on the heart of that card.
  for (const _ of stops.slice(2)) back.push(await press('Shift+Tab'));
  expect(back).toEqual(stops.slice(0, -1).reverse());
});

test('a pressed card shrinks with its heart, but not under it, and a press at its very edge counts', async ({
  page,
}) => {
  await openCategory(page, '动物');
  const open = card(page, '小猫').getByRole('button').first();
  await expect(open).toBeVisible();
  const boxes = async () => [
    (await open.boundingBox())!,
    (await heart(page, '小猫').boundingBox())!,
  ];
  const [{ x, y, width, height }, { x: heartX, y: heartY }] = await boxes();
  // Where a point lands when everything shrinks to 95 % around the middle. With the middle at 100,
  // a point at 10 moves to 14.5.
  const shrunk = (place: number, middle: number) => middle + 0.95 * (place - middle);
  const edges = [
    [x + 1, y + height / 2],
    [x + width - 1, y + height / 2],
    [x + width / 2, y + 1],
    [x + width / 2, y + height - 1],
  ];
  for (const [edgeX, edgeY] of edges) {
    await page.mouse.move(edgeX, edgeY);
    await page.mouse.down();
    // Repeated until the shrinking has come to its end. The heart has to move towards the middle
    // of the card, not its own, or the two would drift apart.
    await expect(async () => {
      const [pressed, { x: pressedX, y: pressedY }] = await boxes();
      expect(pressed.width).toBeCloseTo(0.95 * width, 1);
      expect(pressedX).toBeCloseTo(shrunk(heartX, x + width / 2), 1);
      expect(pressedY).toBeCloseTo(shrunk(heartY, y + height / 2), 1);
    }).toPass();
    await page.mouse.up();
    await expect(page.getByRole('dialog', { name: '小猫' })).toBeVisible();
    await page.keyboard.press('Escape');
    // The sheet has to be gone before the next edge is pressed, or it would catch the press.
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }

  await heart(page, '小猫').hover();
  await page.mouse.down();
  await page.waitForTimeout(200);
  // Holding the heart for 200 ms would be enough to see the card shrink, but it has to keep its
  // full width.
  expect((await boxes())[0].width).toBe(width);
});

test('pictures are painted ahead only once someone looks at the templates', async ({ page }) => {
  await page.addInitScript(() => {
    const { prototype } = HTMLCanvasElement;
    const { toDataURL } = prototype;
    Object.assign(window, { painted: 0 });
    // A plain function and not an arrow, so that this is the canvas and the original method can be
    // called on it.
    prototype.toDataURL = function () {
      Object.assign(window, { painted: Reflect.get(window, 'painted') + 1 });
      return toDataURL.call(this);
    };
  });
  const painted = () => page.evaluate<number>('painted');
  const loaded = page.waitForEvent('requestfinished', (file) => file.url().includes('catalogue'));
  await openApp(page);
  await loaded;
  // The catalogue is there by now, so painting would be possible. The pause gives it time to
  // begin, and the count still has to be 0.
  await page.waitForTimeout(1500);
  expect(await painted()).toBe(0);
  await openTab(page, '模板');
  // More than a hundred pictures are far more than a phone shows at once, so they were painted
  // ahead.
  await expect.poll(painted).toBeGreaterThan(100);
});

test('favourites have a page, and it follows their hearts', async ({ page }) => {
  // The stored list holds an id without a template, which has to be passed over. It also names 精灵
  // before 小龙, while the page shows them the other way round.
  await store(page, { favorite_template_ids: ['magic2_03_elf', 'gone', 'magic2_01_dragon'] });
  await openApp(page);
  await openTab(page, '我的');
  await page.getByRole('button', { name: '我的收藏' }).tap();
  await expect(page.getByRole('listitem')).toHaveText([/小龙/, /精灵/]);
  await heart(page, '精灵').tap();
  await expect(page.getByRole('listitem')).toHaveText([/小龙/]);
  // The heart that had the focus is gone with its card, so focus moves to the one that is left.
  await expect(heart(page, '小龙')).toBeFocused();

  await card(page, '小龙').getByRole('button').first().tap();
  const sheet = page.getByRole('dialog', { name: '小龙' });
  // Taking the heart away empties the list behind the sheet, but the sheet has to stay, so that
  // its template can still be used.
  await sheet.getByRole('button', { name: '收藏' }).tap();
  await sheet.getByRole('button', { name: '使用模板' }).tap();
  // Using the template has closed the page of favourites as well, so the button that leads to it
  // is in sight again.
  await expect(page.getByRole('button', { name: '我的收藏' })).toBeInViewport();
  await openTab(page, '创作');
  await expect(page.getByRole('button', { name: '小龙' })).toBeVisible();

  await openTab(page, '我的');
  await page.getByRole('button', { name: '我的收藏' }).tap();
  await expect(page.getByRole('main').filter({ hasText: '还没有收藏' })).toBeVisible();
});

test.describe('on a small phone', () => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('the sheet shows its buttons', async ({ page }) => {
    await openCategory(page, '魔法');
    await card(page, '小龙').getByRole('button').first().tap();
    const use = page.getByRole('dialog').getByRole('button', { name: '使用模板' });
    // The ratio of 1 asks for the whole button; by default a sliver in view would be enough.
    await expect(use).toBeInViewport({ ratio: 1 });
  });
});
