import { expect, test } from '@playwright/test';
import { openApp, openTab } from './app';

test('the toolbox page turns the drawing aids and sends to the editor for the rest', async ({
  page,
}) => {
  await openApp(page);
  await openTab(page, '工具');
  const toast = page.getByRole('status');

  await page.getByRole('button', { name: '四象限' }).tap();
  await expect(toast).toHaveText('已开启四象限');
  await expect(page.getByRole('button', { name: '四象限' })).toHaveAttribute(
    'aria-pressed',
    'true',
  );
  const gridLines = page.getByRole('switch', { name: '显示网格线' });
  await expect(gridLines).toBeChecked();
  await page.getByText('格子看得更清楚').tap();
  await expect(toast).toHaveText('网格线已关闭');
  await expect(gridLines).not.toBeChecked();

  await page.getByRole('button', { name: '变得更亮' }).tap();
  await expect(toast).toHaveText('请在创作页点击工具箱使用「变得更亮」～');
  await expect(page.getByRole('button', { name: '创作', exact: true })).toHaveAttribute(
    'aria-current',
    'page',
  );
});
