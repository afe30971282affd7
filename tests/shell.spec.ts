import { expect, test } from '@playwright/test';
import { openApp, openTab } from './app';

test('logs an error that nobody caught once, and goes on', async ({ page }) => {
  const lines: string[] = [];
  page.on('console', (message) => lines.push(message.text()));
  await openApp(page);
  await page.evaluate(() => {
    setTimeout(() => {
      throw new Error('tap');
    });
    void Promise.reject(new Error('later'));
  });
  const logged = () => lines.filter((line) => line.startsWith('🚨 [Skill_Zoned]'));
  await expect.poll(logged).toHaveLength(2);
  expect(logged().sort()).toEqual([
    '🚨 [Skill_Zoned]: 捕获到致命启动级异常: Error: later',
    '🚨 [Skill_Zoned]: 捕获到致命启动级异常: Error: tap',
  ]);
  await openTab(page, '工具');
  await expect(page.getByRole('button', { name: '工具', exact: true })).toHaveAttribute(
    'aria-current',
    'page',
  );
});

test.describe('offline', () => {
  test.use({ serviceWorkers: 'allow' });

  test('the app and its agreements open without a network after one visit', async ({
    page,
    context,
  }) => {
    await openApp(page);
    await page.evaluate(async () => {
      const { active } = await navigator.serviceWorker.ready;
      while (active?.state !== 'activated') await new Promise((resolve) => setTimeout(resolve, 50));
    });
    await context.setOffline(true);
    await page.reload();
    await expect(page.getByRole('navigation')).toBeVisible();
    await page.goto('/agreements/privacy.html');
    await expect(page.getByRole('heading', { name: '隐私政策' })).toBeVisible();
  });
});
