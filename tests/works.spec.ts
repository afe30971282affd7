import { expect, type Page, test } from '@playwright/test';
import { boxOf, linesOf, openApp, openTab, picture, setBead } from './app';
import { openModule } from './module';

const dates = { createdAt: '2025-03-27T14:05:09.123', updatedAt: '2025-03-27T14:05:09.123' };
const work = { id: 'work_1', name: '小猫', width: 1, height: 1, colors: [['A1']], ...dates };

/** Puts files beside the saved works. */
const addFiles = (page: Page, files: Record<string, string>) =>
  page.evaluate(async (files) => {
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle('works', { create: true });
    for (const [name, text] of Object.entries(files)) {
      const writer = await (await folder.getFileHandle(name, { create: true })).createWritable();
      await writer.write(text);
      await writer.close();
    }
  }, files);

test('a picture is named, saved, shown on the home tab and deleted', async ({ page }) => {
  await openApp(page);
  await expect(page.getByText('空位置')).toHaveCount(4);
  await openTab(page, '创作');
  await page.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByRole('status')).toHaveText('画布还是空的哦，画点东西再保存吧～');

  await page.getByRole('img', { name: '画布' }).tap();
  await page.getByRole('button', { name: '10x10 画布' }).tap();
  await expect(page.getByPlaceholder('输入作品名称')).toBeFocused();
  // This one takes back what an input method suggests.
  await page.getByRole('textbox').dispatchEvent('keydown', { key: 'Escape', isComposing: true });
  await expect(page.getByRole('textbox')).toBeFocused();
  await page.keyboard.type('  小猫 ');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: '小猫', exact: true })).toBeVisible();
  await page.getByRole('button', { name: '小猫' }).tap();
  await page.getByRole('textbox').fill('小狗');
  await page.getByRole('button', { name: '取消' }).tap();
  await page.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByRole('status')).toHaveText('保存成功～可以在首页查看啦');

  await page.reload();
  await expect(page.getByRole('figure')).toHaveText(['小猫']);
  await page.getByRole('button', { name: '查看全部' }).tap();
  await expect(page.getByText('10x10 · 刚刚')).toBeVisible();
  // The phone sleeps, and wakes up on the same page.
  await page.clock.install();
  await page.clock.fastForward('03:00:00');
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('10x10 · 3 小时前')).toBeVisible();
  await page.getByRole('button', { name: '删除「小猫」' }).tap();
  await page.getByRole('button', { name: '再想想' }).tap();
  await page.getByRole('button', { name: '删除「小猫」' }).tap();
  await page.getByRole('button', { name: '确定删除' }).tap();
  await expect(page.getByRole('status')).toHaveText('已删除～');
  await expect(page.getByText('还没有作品哦～')).toBeVisible();
  await page.reload();
  await expect(page.getByText('空位置')).toHaveCount(4);
});

test('while a slow phone saves, a second tap saves nothing but what was drawn since', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const answered = new Promise((resolve) => Object.assign(window, { answer: resolve }));
    const { getDirectory } = StorageManager.prototype;
    StorageManager.prototype.getDirectory = async function () {
      await answered;
      return getDirectory.call(this);
    };
  });
  await openApp(page);
  await openTab(page, '创作');
  const save = page.getByRole('button', { name: '保存' });
  await setBead(page, 1, 1);
  await save.tap();
  await save.tap();
  await setBead(page, 2, 1);
  await save.tap();
  await page.evaluate('answer()');
  await expect(page.getByRole('status')).toContainText('保存成功');
  await openTab(page, '首页');
  const works = page.getByRole('figure');
  await expect(works).toHaveCount(2);
  const beads = await Promise.all((await works.all()).map(picture));
  expect(beads.map((rows) => rows.replace(/[^#]/g, ''))).toEqual(['##', '#']);
});

test('quick taps save a picture once, however many they are', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  const save = page.getByRole('button', { name: '保存' });
  await setBead(page, 1, 1);
  // The test tells how quick they are.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await save.tap();
  await expect(page.getByRole('status')).toContainText('保存成功');
  for (let more = 0; more < 4; more++) {
    await page.clock.runFor(300);
    await save.tap();
  }
  await setBead(page, 2, 1);
  await page.clock.resume();
  await save.tap();
  await openTab(page, '首页');
  await expect(page.getByRole('figure')).toHaveCount(2);
});

test('the focus goes on to the next work when one is deleted', async ({ page }) => {
  await openApp(page);
  const files = ['一', '二', '三', '四'].map((name, at) => {
    const saved = { ...work, id: `work_${at}`, name, updatedAt: `2025-03-27T14:05:0${9 - at}` };
    return [`work_${at}.json`, JSON.stringify(saved)];
  });
  await addFiles(page, Object.fromEntries(files));
  await page.getByRole('button', { name: '查看全部' }).tap();
  const focused = page.locator(':focus');
  const remove = (name: string) => page.getByRole('button', { name: `删除「${name}」` });
  await remove('二').tap();
  await page.getByRole('button', { name: '确定删除' }).tap();
  await expect(remove('三')).toBeFocused();
  for (const [name, next] of [
    ['三', '删除「四」'],
    ['四', '删除「一」'],
    ['一', '我的作品'],
  ]) {
    await expect(remove(name)).toBeFocused();
    await page.keyboard.press('Enter');
    await page.getByRole('button', { name: '确定删除' }).press('Enter');
    await expect(remove(name)).toHaveCount(0);
    await expect(focused).toHaveAccessibleName(next);
  }
});

test('works that can not be read say so, and are there once they can', async ({ page }) => {
  await openApp(page);
  await page.evaluate(async () => {
    const root = await navigator.storage.getDirectory();
    await root.getFileHandle('works', { create: true });
  });
  await page.getByRole('button', { name: '查看全部' }).tap();
  await expect(page.getByText('哎呀，出错了～ 请重新打开应用再试')).toBeVisible();

  await page.evaluate(async () => (await navigator.storage.getDirectory()).removeEntry('works'));
  await addFiles(page, {
    'work_1.json': JSON.stringify(work),
    'work_2.json': '{',
    'notes.txt': 'hello',
  });
  await page.getByRole('button', { name: '重新打开' }).tap();
  await expect(page.getByRole('heading', { name: '小猫' })).toBeVisible();
  await page.getByRole('button', { name: '返回' }).tap();

  await addFiles(page, { 'work_3.json': JSON.stringify({ ...work, id: 'work_3', name: '小狗' }) });
  await openTab(page, '我的');
  await openTab(page, '首页');
  await expect(page.getByRole('figure')).toHaveCount(2);
});

test('what is saved or deleted while the works are read is in the list, or gone for good', async ({
  browser,
}) => {
  const { page, module } = await openModule<typeof import('../src/works/store')>(
    browser,
    'src/works/store.ts',
  );
  const ids = Array.from({ length: 200 }, (_, at) => `work_${at}`);
  const files = ids.map((id) => [`${id}.json`, JSON.stringify({ ...work, id, name: id })]);
  await addFiles(page, Object.fromEntries(files));
  const lists = await module.evaluateHandle(({ loadWorks, useWorks }) => {
    const lists: string[][] = [];
    useWorks.subscribe(({ works = [] }) => lists.push(works.map(({ name }) => name)));
    loadWorks();
    return lists;
  });
  const deleted = ids.splice(90, 20);
  await module.evaluate(async ({ deleteWorkFile, saveWork }, deleted) => {
    const canvas = { width: 1, height: 1, cells: [{ code: 'A1', r: 0, g: 0, b: 0 }] };
    await saveWork(canvas, 'new');
    await Promise.all(deleted.map(deleteWorkFile));
  }, deleted);
  const expected = [...ids, 'new'].sort();
  await expect.poll(() => lists.evaluate((lists) => lists.at(-1)?.sort())).toEqual(expected);
  const cameBack = await lists.evaluate(
    (lists, deleted) =>
      deleted.filter((id) => /10+1/.test(lists.map((list) => Number(list.includes(id))).join(''))),
    deleted,
  );
  expect(cameBack).toEqual([]);
});

test('a hundred large works with Chinese names leave a phone its memory', async ({ browser }) => {
  const { page, module } = await openModule<typeof import('../src/works/store')>(
    browser,
    'src/works/store.ts',
  );
  const colors = new Array(80).fill(new Array(80).fill('A1'));
  const text = JSON.stringify({ ...work, width: 80, height: 80, colors });
  const files = Array.from({ length: 100 }, (_, at) => [`work_${at}.json`, text]);
  await addFiles(page, Object.fromEntries(files));
  const devtools = await page.context().newCDPSession(page);
  const measure = async () => {
    await devtools.send('HeapProfiler.collectGarbage');
    return (await devtools.send('Runtime.getHeapUsage')).usedSize;
  };
  const before = await measure();
  await module.evaluate(({ loadWorks }) => loadWorks());
  expect(await module.evaluate(({ useWorks }) => useWorks.getState().works?.length)).toBe(100);
  expect((await measure()) - before).toBeLessThan(6_000_000);
});

test('the question before a work is deleted begins no line with a closing mark', async ({
  page,
}) => {
  const names = [
    '一二三四五六七',
    '一二三四五六七八九',
    '一二三四五六七八九十',
    '一二三四五六七八九十甲乙',
    '小猫 和 小狗 的 快乐',
    'Summer holiday 2026',
    'WWWWWWWWWWWWW',
    'WWWWWWWWWWWWWWWW',
    '12345678901234567890',
  ];
  await openApp(page);
  const files = names.map((name, at) => [
    `${at}.json`,
    JSON.stringify({ ...work, id: `${at}`, name }),
  ]);
  await addFiles(page, Object.fromEntries(files));
  await openTab(page, '我的');
  await page.getByText('我的作品').tap();
  const question = page.getByRole('dialog').getByRole('paragraph');
  for (const name of names) {
    const card = page.getByRole('listitem').filter({ has: page.getByText(name, { exact: true }) });
    await card.getByRole('button', { name: '删除' }).tap();
    await expect(question).toContainText(name);
    // At first it has no size.
    await boxOf(question);
    for (const width of [320, 360, 414]) {
      await page.setViewportSize({ width, height: 800 });
      const lines = await linesOf(question);
      expect(lines.length).toBeGreaterThan(1);
      expect.soft(lines.filter((line) => /^[」？～]|「$/.test(line))).toEqual([]);
    }
    await page.keyboard.press('Escape');
    await expect(question).toHaveCount(0);
  }
});
