/*
 * Checks who is warned that works may not last in a tab of Safari. The first table runs through
 * devices that need the warning, each with its own advice; the second through places where it must
 * stay away. Both paint a bead and use `save` to read what the toast says after a picture was
 * saved.
 */
import { expect, type Page, test } from '@playwright/test';
import { canvasOf } from './app';

const webKit = 'AppleWebKit/605.1.15 (KHTML, like Gecko)';
const iPhone = `Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) ${webKit}`;
const mac = `Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${webKit}`;

/**
 * The name must fit exactly, as 同意 is also part of 不同意.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const toast = (page: Page) => page.getByRole('status');

/** Saves the picture, and tells what is said after that it was saved. */
async function save(page: Page): Promise<string | null> {
  // An older toast must be gone first, or it could be taken for the answer to this save. The text
  // is read once the message of success has given way.
  await expect(toast(page)).toBeEmpty();
  await button(page, '保存').click();
  await expect(toast(page)).toHaveText('保存成功～可以在首页查看啦');
  await expect(toast(page)).not.toHaveText('保存成功～可以在首页查看啦');
  return toast(page).textContent();
}

// The iPad and the Mac send the same user agent, so only touch tells them apart.
for (const [device, userAgent, hasTouch, way] of [
  ['an iPhone', `${iPhone} Version/17.0 Mobile/15E148 Safari/604.1`, true, '添加到主屏幕'],
  ['an iPad', `${mac} Version/17.0 Safari/605.1.15`, true, '添加到主屏幕'],
  ['a Mac', `${mac} Version/17.0 Safari/605.1.15`, false, '添加到程序坞'],
] as const) {
  test.describe(`in a tab of Safari on ${device}`, () => {
    test.use({ userAgent, hasTouch, isMobile: hasTouch });

    test('one is told that works will not last before one begins, and with the first', async ({
      page,
    }) => {
      await page.goto('/');
      await button(page, '同意').click();
      const warning = page.getByRole('dialog').filter({ hasText: way });
      await expect(warning).toBeVisible();
      // Neither the Escape key nor a click beside the warning may close it; it has to be answered.
      await page.keyboard.press('Escape');
      await page.mouse.click(10, 10);
      await expect(warning).toBeVisible();
      await button(page, '知道了').click();
      await button(page, '创作').click();
      await canvasOf(page).click();
      expect(await save(page)).toContain(way);
      expect(await save(page)).toBe('');
    });
  });
}

for (const [place, userAgent, isInstalled] of [
  ["on an iPhone's home screen", `${iPhone} Mobile/15E148`, true],
  ['within another app', `${iPhone} Mobile/15E148 MicroMessenger/8.0.42`, false],
  ['in another browser', `${iPhone} CriOS/120.0 Mobile/15E148 Safari/604.1`, false],
  ['in the Dock of a Mac', `${mac} Version/17.0 Safari/605.1.15`, true],
] as const) {
  test.describe(`${place}`, () => {
    test.use({ userAgent });

    test('nothing is said of Safari', async ({ page }) => {
      await page.addInitScript((isInstalled) => {
        // The original is kept for all other queries. An installed app is imitated by answering a
        // query for standalone with `all`, which always matches. This is the only difference
        // between the Mac's Dock and a tab there, as the user agent is the same.
        const { matchMedia } = window;
        window.matchMedia = (query) =>
          query.includes('standalone') && isInstalled ? matchMedia('all') : matchMedia(query);
      }, isInstalled);
      await page.goto('/');
      await button(page, '同意').click();
      await button(page, '创作').click();
      await canvasOf(page).click();
      expect(await save(page)).toBe('');
    });
  });
}
