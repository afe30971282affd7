/*
 * Makes sure that nothing is lost without a clear yes. A table names each question with the way to
 * it and the step that asks it, and a loop makes one test of each entry: it saves a picture,
 * leaves the question in two ways, and checks after a reload that all is still there. A separate
 * test sends quick taps at a question that has just appeared.
 */
import { expect, type Page, test } from '@playwright/test';
import { boxOf, canvasOf, goBack, openApp, openTab, restFinger } from './app';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Every question before something is lost: the way there from the editor, and what asks it. */
const questions: Record<string, [(page: Page) => Promise<void>, (page: Page) => Promise<void>]> = {
  改变大小: [
    async () => {},
    async (page) => {
      await button(page, '尺寸').tap();
      await button(page, '确定').tap();
    },
  ],
  清空画布: [
    (page) => button(page, '工具箱').tap(),
    (page) => page.getByRole('dialog').getByRole('button', { name: '清空画布' }).tap(),
  ],
  使用模板: [
    async () => {},
    async (page) => {
      await openTab(page, '模板');
      await page.getByRole('button', { name: /^草莓/ }).tap();
      await button(page, '使用模板').tap();
    },
  ],
  转图: [
    async (page) => {
      const chooser = page.waitForEvent('filechooser');
      await button(page, '转图').tap();
      await (await chooser).setFiles('public/icon-192.png');
    },
    (page) => button(page, '应用').tap(),
  ],
  删除作品: [
    async (page) => {
      await openTab(page, '我的');
      await page.getByRole('button', { name: '我的作品' }).tap();
      await restFinger(page);
    },
    (page) => button(page, '删除「10x10 作品」').tap(),
  ],
  撤回同意隐私政策: [
    async (page) => {
      await openTab(page, '我的');
      // The toast lies on it.
      await expect(page.getByRole('status')).toBeEmpty();
    },
    (page) => button(page, '撤回同意隐私政策').tap(),
  ],
};

for (const [name, [goThere, ask]] of Object.entries(questions)) {
  test(`${name} asks, and neither a tap beside it nor the back key is a yes`, async ({ page }) => {
    await openApp(page);
    await openTab(page, '创作');
    // One bead is painted and saved, so that there is something to lose and something to find
    // again after the reload.
    await page.getByRole('img', { name: '画布' }).tap();
    await button(page, '保存').tap();
    await expect(page.getByRole('status')).toContainText('保存成功');

    await goThere(page);
    const question = page.getByRole('dialog', {
      name: /替换当前画布|真的要|删除作品|撤回隐私/,
    });
    // The way there is gone only once, but the question is asked twice. So leaving it must also
    // lead back to a place from which it can be asked again.
    for (const leave of [() => page.touchscreen.tap(180, 10), () => goBack(page)]) {
      await ask(page);
      await expect(question).toHaveAccessibleDescription(/哦～|是否确定/);
      await leave();
      await expect(question).toBeHidden();
    }
    await page.reload();
    await expect(page.getByRole('figure')).toHaveText(['10x10 作品']);
    await openTab(page, '创作');
    await button(page, '清单').tap();
    // A single pattern fits only a single entry, so the list must hold one colour with one bead,
    // just as it was painted.
    await expect(page.getByRole('listitem')).toHaveText(/x 1$/);
  });
}

test.describe('on a phone that lies on its side', () => {
  test.use({ viewport: { width: 740, height: 360 } });

  test('a question that comes under quick taps hears none of them', async ({ page }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await openApp(page);
    await openTab(page, '创作');
    await canvasOf(page).tap();
    await button(page, '工具箱').tap();
    const clear = page.getByRole('dialog').getByRole('button', { name: '清空画布' });
    await clear.tap();
    // The place of the yes is measured while the question is open for the first time, because
    // later it must be tapped without looking.
    const { x, y, width, height } = await boxOf(button(page, '清空吧'));
    await button(page, '再想想').tap();
    await restFinger(page);

    // However slow the machine is, these taps follow at once.
    await page.evaluate(() => {
      // From here on every event carries the same time, as if no moment passed between the taps.
      Object.defineProperty(Event.prototype, 'timeStamp', { value: performance.now() });
    });
    // This point, 5 pixels above the lower edge of the yes, also lies on the button in the
    // toolbox. So the first tap opens the question, and the next four fall on its yes.
    const tap = () => page.touchscreen.tap(x + width / 2, y + height - 5);
    await tap();
    await expect(button(page, '清空吧')).toBeVisible();
    for (let more = 0; more < 4; more++) await tap();
    await button(page, '再想想').tap();
    await expect(clear).toBeVisible();
    await goBack(page);
    await expect(button(page, '撤销')).toBeEnabled();
  });
});
