/*
 * Checks when the app tells people that the browser may clear their works, and when it keeps
 * quiet. User agent, touch and the answer to the standalone query together imitate a browser, and
 * the expected words depend on them. Where works may be lost, a dialog comes after the consent and
 * a hint follows the first save. The tests for both cases read that hint through save, which
 * returns an empty string if nothing follows the usual toast.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import { canvasOf } from './app';

const webKit = 'AppleWebKit/605.1.15 (KHTML, like Gecko)';
const iPhone = `Mozilla/5.0 (iPhone; CPU iPhone OS 17_0 like Mac OS X) ${webKit}`;
const mac = `Mozilla/5.0 (Macintosh; Intel Mac OS X 10_15_7) ${webKit}`;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const toast = (page: Page) => page.getByRole('status');

/** What is written there, without the places where lines may end. */
const textOf = async (place: Locator) => (await place.textContent())!.replaceAll('\u200b', '');

/** Saves the picture, and tells what is said after that it was saved. */
async function save(page: Page): Promise<string> {
  // An earlier toast has to be gone first, or its text could be taken for the answer to this save.
  await expect(toast(page)).toBeEmpty();
  await button(page, '保存').click();
  await expect(toast(page)).toHaveText('保存成功～可以在首页查看啦');
  // The usual toast gives way either to a hint or to nothing, and only then is the text worth
  // reading.
  await expect(toast(page)).not.toHaveText('保存成功～可以在首页查看啦');
  return textOf(toast(page));
}

/**
 * The no-break spaces belong to the expected text, since textOf takes out only the zero-width
 * ones.
 */
const bySafari = '用\u00a0Safari\u00a0打开，点「分享」→「添加到主屏幕」';

// The iPad and the Mac with Safari have the same user agent here. Only hasTouch tells them apart,
// and with it the home screen from the Dock.
for (const [browser, userAgent, hasTouch, way] of [
  [
    'Safari on an iPhone',
    `${iPhone} Version/17.0 Mobile/15E148 Safari/604.1`,
    true,
    '点「分享」→「添加到主屏幕」',
  ],
  ['Safari on an iPad', `${mac} Version/17.0 Safari/605.1.15`, true, '点「分享」→「添加到主屏幕」'],
  ['Safari on a Mac', `${mac} Version/17.0 Safari/605.1.15`, false, '点「文件」→「添加到程序坞」'],
  ['WeChat on an iPhone', `${iPhone} Mobile/15E148 MicroMessenger/8.0.42`, true, bySafari],
  ['Chrome on an iPhone', `${iPhone} CriOS/120.0 Mobile/15E148 Safari/604.1`, true, bySafari],
] as const) {
  test.describe(`in ${browser}`, () => {
    test.use({ userAgent, hasTouch, isMobile: hasTouch });

    test('one is told that works will not last before one begins, and with the first', async ({
      page,
    }) => {
      await page.goto('/');
      await button(page, '同意').click();
      const warning = page.getByRole('dialog', { name: /^先添加到/ });
      await expect(warning).toBeVisible();
      // The line break matters: bySafari ends with the very words that Safari on an iPhone shows,
      // so without it the longer instruction would pass for the shorter one.
      expect(await textOf(warning)).toContain(`\n${way}，从`);
      // Neither Escape nor a click beside the dialog may close it, only its own button.
      await page.keyboard.press('Escape');
      await page.mouse.click(10, 10);
      await expect(warning).toBeVisible();
      await button(page, '知道了').click();
      await button(page, '创作').click();
      await canvasOf(page).click();
      expect(await save(page)).toBe(`${way}，作品才不会被清除哦～`);
      expect(await save(page)).toBe('');
    });
  });
}

test.describe('on an iPhone whose line goes silent', () => {
  test.use({ userAgent: `${iPhone} Mobile/15E148 MicroMessenger/8.0.42` });

  test('the app opens without the warning', async ({ page }) => {
    // A handler that neither answers nor aborts leaves the request hanging, so the app has to open
    // without ever getting this script.
    await page.route('**/assets/forgetting-*.js', () => {});
    await page.goto('/');
    await button(page, '同意').tap();
    await expect(button(page, '创作')).toBeVisible();
  });
});

for (const [place, userAgent, hasTouch, isInstalled] of [
  ["on an iPhone's home screen", `${iPhone} Mobile/15E148`, true, true],
  ['in the Dock of a Mac', `${mac} Version/17.0 Safari/605.1.15`, false, true],
  ['in Chrome on a Mac', `${mac} Chrome/120.0 Safari/537.36`, false, false],
] as const) {
  test.describe(`${place}`, () => {
    test.use({ userAgent, hasTouch, isMobile: hasTouch });

    test('works last, and nothing is said', async ({ page }) => {
      await page.addInitScript((isInstalled) => {
        const { matchMedia } = window;
        // The query 'all' matches everywhere, so a question about standalone gets a genuine
        // MediaQueryList that says yes. Other queries get their true answer.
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
