/*
 * Checks how Chinese text wraps on small screens: a line must not begin with a comma, full stop,
 * closing quote or similar mark. The first test walks through four texts with enlarged letters;
 * the second opens the consent dialog on a narrower screen.
 */
import { expect, test } from '@playwright/test';
import { boxOf, goBack, linesOf, openApp, openTab } from './app';

test('with large text, too, no line begins with a closing mark', async ({ page }) => {
  await openApp(page);
  const look = async (text: string) => {
    await boxOf(page.getByText(text));
    for (const size of ['130%', '200%']) {
      // Added styles pile up and the latest wins, so 200% takes over from 130%, and the next call
      // starts from 130% again.
      await page.addStyleTag({ content: `html { text-size-adjust: ${size} }` });
      for (const width of [320, 360]) {
        await page.setViewportSize({ width, height: 800 });
        const lines = await linesOf(page.locator('p, small'));
        expect(lines.length).toBeGreaterThan(1);
        const faults = lines.filter((line) => /^[，。！？：；、～」》]/.test(line));
        // Soft, so one run reports each size and width that fails.
        expect.soft(faults, `${text} ${size} ${width}`).toEqual([]);
      }
    }
  };

  await look('小贴士：用「魔法转图」可以把照片变成拼豆图案哦～');
  await openTab(page, '创作');
  await page.getByRole('button', { name: '工具箱' }).tap();
  await look('减少颜色数量，更简约');
  await goBack(page);
  await openTab(page, '我的');
  await look('点击登录，解锁更多创作功能');
  await page.getByRole('button', { name: '撤回同意隐私政策' }).tap();
  await look('收藏和登录信息会全部清除，且无法恢复。');
});

test('on a narrow phone, no line of the consent begins with the comma after a link', async ({
  page,
}) => {
  await page.setViewportSize({ width: 270, height: 600 });
  await page.goto('/');
  await boxOf(page.getByRole('button', { name: '《隐私政策》' }));
  const lines = await linesOf(page.getByRole('dialog').getByRole('paragraph').first());
  expect(lines.length).toBeGreaterThan(4);
  expect(lines.filter((line) => line.startsWith('，'))).toEqual([]);
});
