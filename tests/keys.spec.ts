/*
 * Checks the app as people meet it who use a keyboard, a screen reader or a contrast theme. It
 * covers what the keys scroll, where the focus goes when a page, a dialog or another tab opens and
 * when a page closes, and which colours a theme may replace. The focused element is mostly known
 * by its accessible name, which is also what a screen reader would say.
 */
import { expect, type Page, test } from '@playwright/test';
import { openApp, openTab } from './app';

/** Presses a key, and tells how far something on the page is scrolled then. */
async function scrollBy(page: Page, key: string): Promise<number> {
  await page.keyboard.press(key);
  // Taking the largest value spares the tests from knowing which element scrolls: 0, 0 and 340
  // give 340, and 0 means that everything is at its top. Scrolling may lag behind the key, so
  // callers poll, and each try presses the key again.
  return page.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map(({ scrollTop }) => scrollTop)),
  );
}

test.describe('on a laptop', () => {
  test.use({ viewport: { width: 1000, height: 500 }, isMobile: false });

  test('keys scroll a tab after a click on an empty place, and a page that has just opened', async ({
    page,
  }) => {
    await openApp(page);
    for (const [tab, heading] of [
      ['模板', '模板小屋'],
      ['工具', '小工具箱'],
      ['我的', '我的'],
    ]) {
      await openTab(page, tab);
      const box = (await page.getByRole('heading', { name: heading, exact: true }).boundingBox())!;
      // The heading is no control, so this click gives the focus to no button, and the keys still
      // have to find the tab.
      await page.mouse.click(box.x + 2, box.y + box.height / 2);
      await expect.poll(() => scrollBy(page, 'PageDown'), tab).toBeGreaterThan(100);
      await expect.poll(() => scrollBy(page, 'Home'), tab).toBe(0);
    }
    await page.getByRole('button', { name: '隐私政策', exact: true }).click();
    await expect(page.getByRole('heading', { name: '只留在这台设备上' })).toBeVisible();
    // No click comes before this key, as a page has to take keys from the moment it opens.
    await page.keyboard.press('End');
    await expect(page.getByRole('link', { name: '用户协议' })).toBeInViewport();
  });
});

test('arrow keys scroll the palette, and choose no colour on the way', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  // This switches to the rubber. If an arrow key chose a colour, the button would no longer read
  // 橡皮 at the end.
  await page.getByRole('button', { name: '画笔' }).tap();
  await expect.poll(() => scrollBy(page, 'ArrowDown')).toBeGreaterThan(100);
  await expect(page.getByRole('button', { name: '橡皮' })).toBeVisible();
});

test('a page and a dialog tell their name when they open', async ({ page }) => {
  const focused = page.locator(':focus');
  await page.goto('/');
  await expect(focused).toHaveAccessibleName('服务协议和隐私政策');
  await page.getByRole('button', { name: '同意', exact: true }).tap();
  await expect(focused).toHaveAccessibleName('首页');
  // The focus was put here by the app and not by a key, so no ring is drawn around it.
  await expect(focused).toHaveCSS('outline-style', 'none');
  await openTab(page, '我的');
  for (const [button, name] of [
    ['关于我们', '关于我们'],
    ['用户协议', '用户协议'],
    ['点击登录', '欢迎登录'],
    ['撤回同意隐私政策', '撤回隐私政策'],
  ]) {
    await page.getByRole('button', { name: button }).first().click();
    await expect(focused).toHaveAccessibleName(name);
    // Screen readers look for the page's content at the top of its landmarks.
    await expect(page.getByRole('region')).toHaveCount(0);
    // Going backwards from the start of the layer is the likeliest way out of it. The locator
    // below looks for a focus in the layers underneath, where there must be none.
    await page.keyboard.press('Shift+Tab');
    await expect(page.locator('[data-layer]:not(:last-child) :focus')).toHaveCount(0);
    await page.keyboard.press('Escape');
    // Closing gives the focus back to the button that opened the page, so people go on where they
    // were.
    await expect(page.getByRole('button', { name: button }).first()).toBeFocused();
  }
});

test('the focus goes along to another tab', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '模板小屋' }).press('Enter');
  // The button that was pressed stays behind with its tab, so the focus moves to the button of the
  // tab that is now open.
  await expect(page.getByRole('button', { name: '模板', exact: true })).toBeFocused();
  // The template that was opened stays behind, too.
  await page.getByRole('listitem').first().getByRole('button').first().press('Enter');
  await page.getByRole('button', { name: '使用模板' }).press('Enter');
  await expect(page.locator(':focus')).toHaveAccessibleName('创作');
});

test('a chip that gets the focus is seen whole', async ({ page }) => {
  // The chips then move at once.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openApp(page);
  await openTab(page, '创作');
  await page.getByRole('button', { name: '基础36色' }).focus();
  // The names stand in the order of the chips, since each Tab moves on by exactly one.
  for (const series of ['黄', '绿', '蓝', '紫', '粉', '红']) {
    await page.keyboard.press('Tab');
    const chip = page.getByRole('button', { name: `${series}色系` });
    await expect(chip).toBeFocused();
    await expect(chip).toBeInViewport({ ratio: 1 });
  }
});

test('a contrast theme of the system has its colours, and beads have theirs', async ({ page }) => {
  await page.emulateMedia({ forcedColors: 'active', colorScheme: 'dark' });
  await openApp(page);
  await openTab(page, '创作');
  const swatch = page.getByRole('button', { name: 'A4', exact: true });
  // Forced colours would replace this background as they do others, but a swatch is of no use
  // without the colour of its bead.
  await expect(swatch).toHaveCSS('background-color', 'rgb(247, 236, 92)');
  await expect(page.getByRole('navigation')).toHaveCSS('background-color', 'rgb(0, 0, 0)');
  const chosen = page.getByRole('button', { name: '全部', pressed: true });
  // Which colour the theme gives is left open. What counts is that this pink has gone.
  await expect(chosen).not.toHaveCSS('background-color', 'rgb(255, 182, 217)');
});
