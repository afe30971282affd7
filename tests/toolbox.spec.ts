/*
 * Drives the toolbox and the canvas size dialog through taps and keys, and reads the outcome from
 * the status message, from which dialogs stay open and from the drawing or its bead list. Later
 * steps of each test build on the state the earlier ones left, so their order matters.
 */
import { expect, test } from '@playwright/test';
import { openApp, openTab, restFinger } from './app';

test('the toolbox page turns the drawing aids and sends to the editor for the rest', async ({
  page,
}) => {
  // Has to come before the page loads, so that the app's timers already belong to the clock that
  // is paused further down.
  await page.clock.install();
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

  // On a busy machine the toast would be gone before the editor is there.
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.getByRole('button', { name: '变得更亮' }).tap();
  await expect(toast).toHaveText('请在创作页点击工具箱使用「变得更亮」～');
  await expect(page.getByRole('button', { name: '创作', exact: true })).toHaveAttribute(
    'aria-current',
    'page',
  );
  const lines = page.getByRole('img', { name: '画布' }).locator('path');
  // The grid is a single path in the canvas picture. It is missing because the toolbox page
  // switched it off; the editor's dialog brings it back, as both work on one setting.
  await expect(lines).toHaveCount(0);
  await page.getByRole('button', { name: '工具箱' }).tap();
  await page.getByRole('dialog').getByText('格子看得更清楚').tap();
  await expect(lines).toHaveCount(1);
});

test('an operation closes the toolbox and says what it did', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  await page.getByRole('img', { name: '画布' }).tap();
  const toolbox = page.getByRole('dialog', { name: '小工具箱' });
  const isDone = async (text: string) => {
    await expect(page.getByRole('status')).toHaveText(text);
    await expect(toolbox).toBeHidden();
  };
  const openTool = async (name: string) => {
    // A cancelled operation leaves the toolbox open and a finished one closes it, so this opens it
    // only when needed.
    if (await toolbox.isHidden()) await page.getByRole('button', { name: '工具箱' }).tap();
    await toolbox.getByRole('button', { name }).tap();
  };

  await openTool('压缩色彩');
  const levels = page.getByRole('dialog', { name: '选择压缩级别' });
  await restFinger(page);
  await levels.getByRole('button', { name: '取消' }).tap();
  await expect(levels).toBeHidden();
  await expect(toolbox).toBeVisible();
  await restFinger(page);
  await openTool('压缩色彩');
  await levels.getByRole('button', { name: '16 色' }).tap();
  await isDone('已压缩为 16 色～更简约啦');

  await openTool('变得更亮');
  const brightness = page.getByRole('dialog', { name: '调整亮度' });
  await expect(brightness).toContainText('当前：不变');
  // One key press moves the slider by 5%, and Home jumps to its lower end, -60%, which the message
  // words as 60% darker.
  await brightness.getByRole('slider').press('ArrowRight');
  await expect(brightness).toContainText('当前：+5%');
  await brightness.getByRole('slider').press('Home');
  await expect(brightness).toContainText('当前：-60%');
  await brightness.getByRole('button', { name: '应用当前亮度' }).tap();
  await isDone('变暗了 60%～');
  await openTool('变得更亮');
  // Applies at once, without the slider. The message names this step alone: after -60% it says 20%
  // brighter, not a sum.
  await brightness.getByRole('button', { name: '变亮一点' }).tap();
  await isDone('变亮了 20%～');
  await openTool('变得更亮');
  await brightness.getByRole('button', { name: '变暗一点' }).tap();
  await isDone('变暗了 20%～');
  await expect(page.getByRole('button', { name: '撤销' })).toBeEnabled();

  await openTool('清空画布');
  await page.getByRole('button', { name: '再想想' }).tap();
  await expect(toolbox).toBeVisible();
  await openTool('清空画布');
  await page.getByRole('button', { name: '清空吧' }).tap();
  await isDone('清空啦～重新画一幅吧');
});

test('a new size asks first when it would take beads away', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  const openSizes = () => page.getByRole('button', { name: '尺寸' }).tap();
  const step = (side: string, key: string) =>
    page.getByRole('group', { name: side }).getByRole('button', { name: key });
  const confirm = page.getByRole('button', { name: '确定' });
  const isTold = (text: string) => expect(page.getByRole('status')).toHaveText(text);

  await openSizes();
  await step('宽度', '＋').focus();
  // Seventy presses lead from 10 to the limit of 80. The keys go to the focused button, which is
  // disabled once the limit is reached.
  for (let width = 10; width < 80; width++) await page.keyboard.press('Enter');
  await expect(page.getByRole('group', { name: '宽度' })).toContainText('80');
  await expect(step('宽度', '＋')).toBeDisabled();
  await page.getByRole('button', { name: '取消' }).tap();

  await openSizes();
  // Cancelling dropped the 80, so the width starts at 10 again: 10 + 5 = 15. The height goes down
  // to its minimum, 10 - 9 = 1. The canvas is still empty, so no question comes.
  for (let taps = 0; taps < 5; taps++) await step('宽度', '＋').tap();
  for (let taps = 0; taps < 9; taps++) await step('高度', '－').tap();
  await expect(step('高度', '－')).toBeDisabled();
  await confirm.tap();
  await isTold('画布变成 15x1 啦～');

  const canvas = page.getByRole('img', { name: '画布' });
  await canvas.tap();
  await page.getByRole('button', { name: 'A5', exact: true }).tap();
  // Close to the corner, to hit another cell than the tap in the middle did.
  await canvas.tap({ position: { x: 5, y: 5 } });
  // No step is tapped this time, yet the question comes: confirming starts an empty canvas, as the
  // end of this test shows.
  await openSizes();
  await confirm.tap();
  const question = page.getByRole('dialog', { name: '真的要改变大小吗？' });
  await question.getByRole('button', { name: '取消' }).tap();
  await page.getByRole('button', { name: '清单' }).tap();
  await expect(page.getByRole('listitem')).toHaveText(['色号 A5x 1', /色号 .+x 1/]);
  await expect(page.getByRole('definition')).toHaveText(['2', '2', '15x1']);
  await page.getByRole('button', { name: '返回' }).tap();

  await openSizes();
  await confirm.tap();
  await question.getByRole('button', { name: '继续' }).tap();
  await page.getByRole('button', { name: '清单' }).tap();
  await expect(page.getByRole('main').filter({ hasText: '这里还空空的呢' })).toBeVisible();
});
