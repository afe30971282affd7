import { expect, type Page, test } from '@playwright/test';
import { goBack, openTab } from './app';

/** The buttons of the topmost dialog and of the page's bar that are cut off or covered. */
const spoiledButtons = (page: Page) =>
  page.evaluate(() => {
    const isWhole = (button: Element) => {
      button.scrollIntoView({ block: 'center' });
      const { left, top, right, bottom, width, height } = button.getBoundingClientRect();
      const words = document.createRange();
      words.selectNodeContents(button);
      const inner = words.getBoundingClientRect();
      const holdsWords =
        inner.left >= left && inner.top >= top && inner.right <= right && inner.bottom <= bottom;
      // A finger scrolls nothing that only hides the rest.
      for (let box = button.parentElement; box; box = box.parentElement) {
        if (box.scrollTop > 0 && getComputedStyle(box).overflowY === 'hidden') return false;
      }
      const points = [0.1, 0.5, 0.9].flatMap((x) => [0.2, 0.8].map((y) => [x, y]));
      return (
        holdsWords &&
        points.every(([x, y]) =>
          button.contains(document.elementFromPoint(left + x * width, top + y * height)),
        )
      );
    };
    const place = [...document.querySelectorAll('[role="dialog"], header')].at(-1)!;
    // A link within a text may go on in the next line.
    return [...place.querySelectorAll('button:not(p *), h1, h2')]
      .filter((button) => !isWhole(button))
      .map((button) => button.textContent || button.ariaLabel);
  });

for (const [phone, width, height, textSize] of [
  ['a narrow phone', 240, 640, '100%'],
  ['a phone with large text', 360, 640, '200%'],
  ['a phone that lies on its side', 640, 280, '100%'],
] as const) {
  test(`every button of a dialog is whole on ${phone}`, async ({ page }) => {
    await page.setViewportSize({ width, height });
    await page.goto('/');
    await page.addStyleTag({ content: `html { text-size-adjust: ${textSize} }` });
    const tap = (name: string) => page.getByRole('button', { name }).last().tap();
    const open = async (...names: string[]) => {
      for (const name of names) {
        await tap(name);
        await expect.soft.poll(() => spoiledButtons(page), { message: name }).toEqual([]);
      }
    };
    const close = async () => {
      const dialogs = page.getByRole('dialog');
      while (await dialogs.count()) {
        await page.keyboard.press('Escape');
        await page.waitForTimeout(300);
      }
    };

    await open('不同意', '查看协议');
    await tap('同意');
    await openTab(page, '创作');
    await open('10x10 画布');
    await close();
    await open('导出', '保存到相册');
    await goBack(page);
    await page.getByRole('img', { name: '画布' }).tap();
    await open('尺寸');
    const [cancel, confirm] = await Promise.all(
      ['取消', '确定'].map((name) => page.getByRole('button', { name }).boundingBox()),
    );
    expect.soft(cancel!.width).toBeCloseTo(confirm!.width);
    await open('确定');
    await close();
    for (const tool of ['压缩色彩', '变得更亮', '清空画布']) {
      await open('工具箱', tool);
      await close();
    }
    await tap('保存');
    const chooser = page.waitForEvent('filechooser');
    await tap('转图');
    await (await chooser).setFiles('public/icon-192.png');
    await open('应用');
    await close();
    await expect.soft.poll(() => spoiledButtons(page), { message: '魔法转图' }).toEqual([]);
    await goBack(page);
    await openTab(page, '首页');
    await tap('查看全部');
    await open('删除');
    await close();
    await goBack(page);
    await openTab(page, '我的');
    await open('撤回同意隐私政策');
    await close();
    await tap('点击登录');
    await page.getByRole('checkbox').tap();
    await open('QQ登录');
    await tap('取消');
    await openTab(page, '模板');
    await page.getByRole('listitem').first().getByRole('button').first().tap();
    await open('收藏');
  });
}
