/*
 * Imitates a browser's page translation, then logs in, switches tools, imports a picture and moves
 * a slider. Each replaced text leaves the app's own text node outside the document, so a later
 * change could go unseen or fail; the steps therefore check texts that change.
 */
import { expect, test } from '@playwright/test';
import { openApp, openTab } from './app';

/** Puts elements in the place of all texts, as a browser does that translates the page. */
function translate() {
  const translator = new MutationObserver(() => {
    // Skips texts already wrapped. Without this, each replacement would set off the observer
    // again, endlessly.
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT, (text) =>
      text.parentElement?.closest('font') ? NodeFilter.FILTER_REJECT : NodeFilter.FILTER_ACCEPT,
    );
    // Collected first, because replacing the current node would take the walker out of the tree.
    const found: Text[] = [];
    while (texts.nextNode()) found.push(texts.currentNode as Text);
    for (const text of found) {
      const translation = document.createElement('font');
      translation.textContent = text.data;
      text.replaceWith(translation);
    }
  });
  // An init script runs before the body exists.
  document.addEventListener('DOMContentLoaded', () => {
    translator.observe(document.body, { childList: true, subtree: true });
  });
}

test('a page that the browser translates goes on, and shows what is true now', async ({ page }) => {
  await page.addInitScript(translate);
  await openApp(page);
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  await openTab(page, '我的');
  await page.getByText('点击登录').tap();
  await page.getByRole('checkbox').tap();
  await button('QQ登录').tap();
  await expect(page.getByRole('dialog')).toBeVisible();
  await expect(page.getByText('欢迎登录')).toBeVisible();
  await button('确定').tap();
  await expect(page.getByText('QQ豆友')).toBeVisible();
  await expect(page.getByText('欢迎回来，继续创作吧')).toBeVisible();

  await openTab(page, '创作');
  await button('画笔').tap();
  await button('橡皮').tap();
  await expect(button('画笔')).toBeVisible();
  // Waits from before the tap, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await button('转图').tap();
  await (await chooser).setFiles('public/icon-192.png');
  const figures = page.getByRole('definition');
  // 40 x 40 = 1600 beads; one key press adds 5 to each side here, so 45 x 45 = 2025.
  await expect(figures).toHaveText(['40x40', '20 种', '1600']);
  await page.getByRole('slider', { name: '长边格数' }).press('ArrowRight');
  await expect(figures).toHaveText(['45x45', '20 种', '2025']);
});
