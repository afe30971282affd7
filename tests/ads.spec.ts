import { expect, type Page, test } from '@playwright/test';
import { openTab, restFinger, rewrite, store } from './app';

// As if the app had been built with ads.
test.beforeEach(async ({ page }) => {
  await rewrite(page, '**/assets/index-*.js', /\bADS:[^,]*/, 'ADS:"on"');
  await store(page, { READ_AGGREMENT: true });
});

const skip = (page: Page) => page.getByRole('button', { name: '跳过' }).tap();

const wait = (seconds: number) => (page: Page) => page.clock.runFor(seconds * 1000);

for (const [end, act, report, instead] of [
  ['its time is over', wait(5), '', ''],
  ['it is skipped', skip, '', ''],
  ['it reports what nobody knows', skip, 'onAdSkip', ''],
  ['it never ends', wait(10), 'onAdTimeOver', 'onAdClicked'],
] as const) {
  test(`the splash ad makes way for the app when ${end}`, async ({ page }) => {
    await rewrite(page, '**/assets/ads-*.js', report, instead);
    // A busy browser could miss the moment for the ad, so time only goes on when it is told to.
    await page.clock.install({ time: 0 });
    await page.clock.pauseAt(1000);
    await page.goto('/');
    await expect
      .poll(async () => {
        await page.clock.runFor(50);
        return page.getByText('广告占位').count();
      })
      .toBe(1);
    await act(page);
    await page.clock.resume();
    // The main page begins with an ad of its own, whose button lies where one was just tapped.
    await restFinger(page);
    await page.getByRole('button', { name: '关闭' }).tap();
    await openTab(page, '我的');
    await expect(page.getByText('关于我们')).toBeVisible();
  });
}

test('the app opens when no splash ad ever comes', async ({ page }) => {
  await page.route('**/assets/ads-*.js', () => new Promise(() => {}));
  const asked = page.waitForRequest('**/assets/ads-*.js');
  await page.goto('/');
  await asked;
  await openTab(page, '我的');
  await expect(page.getByText('关于我们')).toBeVisible();
});

test('the app opens when the ads fail', async ({ page }) => {
  await rewrite(page, '**/assets/ads-*.js', /document\.createElement\(.strong.\)/, 'null');
  await page.goto('/');
  await openTab(page, '我的');
  await expect(page.getByText('关于我们')).toBeVisible();
});

test('the back key closes an ad that nobody has touched', async ({ page }) => {
  // A phone's back key is no key to the page, but asks it to close something, as Escape also does.
  await page.addInitScript(() =>
    addEventListener('keydown', (event) => event.stopImmediatePropagation(), true),
  );
  await page.goto('/');
  test.skip(await page.evaluate(() => !('CloseWatcher' in window)), 'Older browsers leave the app');
  const close = page.getByRole('button', { name: '关闭' });
  await expect(close).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(close).toBeHidden();
  await openTab(page, '我的');
  await expect(page.getByText('关于我们')).toBeVisible();
});

test('the app opens, and has its log-ins, while the phone says nothing', async ({ page }) => {
  const questions = /async (getAndroidChannel|initUmeng)\(\w*\)\{/g;
  await rewrite(page, '**/assets/index-*.js', questions, '$&await new Promise(() => {});');
  await page.goto('/');
  await openTab(page, '我的');
  await page.getByRole('button', { name: '点击登录' }).tap();
  await expect(page.getByRole('button', { name: 'QQ登录' })).toBeVisible();
  await expect(page.getByRole('button', { name: '微信登录' })).toBeVisible();
});
