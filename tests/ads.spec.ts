import { expect, type Page, test } from '@playwright/test';
import { openTab, restFinger, store } from './app';

const rewrite = (page: Page, scripts: string, from: RegExp | string, to: string) =>
  page.route(scripts, async (route) => {
    const response = await route.fetch();
    const script = await response.text();
    await route.fulfill({ response, body: script.replace(from, to) });
  });

// As if the app had been built with ads.
test.beforeEach(async ({ page }) => {
  await rewrite(page, '**/assets/index-*.js', /\bADS:\{default:[^}]*/, 'ADS:{default:"on"');
  await store(page, { READ_AGGREMENT: true });
});

const skip = (page: Page) => page.getByRole('button', { name: '跳过' }).tap();

for (const [end, act, skipped] of [
  ['its time is over', (page: Page) => page.clock.runFor(5000), 'onAdSkip'],
  ['it is skipped', skip, 'onAdSkip'],
  ['it reports what nobody knows', skip, ''],
] as const) {
  test(`the splash ad makes way for the app when ${end}`, async ({ page }) => {
    await rewrite(page, '**/assets/ads-*.js', 'onAdSkip', skipped);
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
