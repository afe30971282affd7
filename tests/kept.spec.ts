/*
 * Checks that drafts, saved works and favourites outlive reloads, second tabs, a store that sleeps
 * or answers late, and damaged entries, and that people are told when nothing can be kept.
 * Pictures are drawn bead by bead or put into the store directly, then read back from the canvas
 * as rows of text in which # is a bead. The session of a tab holds the key of its draft, and a
 * lock of the same name shows that the tab is using it. Drawing reaches the store a moment after
 * the tap, hence the waits of half a second before a page is left.
 */
import { gunzipSync } from 'node:zlib';
import { expect, type Page, test } from '@playwright/test';
import { canvasOf, openApp, openTab, picture, rewrite, setBead, store } from './app';
import stored from './stored.json' with { type: 'json' };

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const toast = (page: Page) => page.getByRole('status');

async function openCanvas(page: Page): Promise<void> {
  await openApp(page);
  await openTab(page, '创作');
  // Reading the beads needs a canvas that is already there.
  await expect(canvasOf(page)).toBeVisible();
}

/** The places of the beads on the canvas, row by row. */
async function beads(page: Page): Promise<string[]> {
  const rows = (await picture(canvasOf(page))).split('\n');
  // Columns come before rows, both counted from 0: '#..' above '.#.' gives '0,0' and '1,1'.
  return rows.flatMap((row, y) => [...row].flatMap((cell, x) => (cell === '#' ? `${x},${y}` : [])));
}

/** Closes a tab as people do: not in the same instant in which they set a bead. */
async function closeTab(page: Page): Promise<void> {
  await page.waitForTimeout(500);
  await page.close();
}

/** Opens a tab that begins with all that the session of the first one holds. */
async function duplicate(page: Page): Promise<Page> {
  const opened = page.waitForEvent('popup');
  await page.evaluate(() => {
    // A window opened by a script of the same address starts with a copy of the opener's
    // sessionStorage, just as a duplicated tab does. The key of the draft is thus the same in both
    // at first.
    window.open('/');
  });
  return opened;
}

test('all that the first version has stored is still there', async ({ page }) => {
  // A page of the same address, without the app.
  await page.goto('/icon-192.png');
  // The bytes travel into the page as a list of plain numbers and become a Uint8Array again there.
  const file = [...gunzipSync(Buffer.from(stored.database, 'base64'))];
  await page.evaluate(
    async ({ values, file, works }) => {
      const opening = indexedDB.open('marloque', 1);
      const opened = new Promise((resolve) => {
        opening.onsuccess = resolve;
      });
      // This event comes only if the database doesn't exist yet, which is why the page must not
      // have run the app before.
      opening.onupgradeneeded = () => {
        const table = opening.result.createObjectStore('values');
        for (const [key, value] of Object.entries(values)) table.put(value, key);
        table.put(new Uint8Array(file), 'database.db');
      };
      const root = await navigator.storage.getDirectory();
      const folder = await root.getDirectoryHandle('works', { create: true });
      for (const [name, text] of Object.entries(works)) {
        const writer = await (await folder.getFileHandle(name, { create: true })).createWritable();
        await writer.write(text);
        await writer.close();
      }
      await opened;
    },
    { ...stored, file },
  );
  await page.goto('/');
  const works = page.getByRole('figure');
  await expect(works).toHaveText(['靴子', '小 猫', '3x2 作品']);
  expect(await Promise.all((await works.all()).map(picture))).toEqual([
    '#...\n#...\n###.\n....',
    '##\n#.\n..',
    '#..\n##.',
  ]);
  await openTab(page, '创作');
  await expect(button(page, '没画完')).toBeVisible();
  expect(await picture(canvasOf(page))).toBe('#..\n#..\n##.\n...');
  await openTab(page, '我的');
  await expect(page.getByText('QQ豆友')).toBeVisible();
  await page.getByRole('button', { name: '我的收藏' }).tap();
  await expect(page.getByRole('listitem')).toHaveText([/小龙/, /精灵/]);
});

test('of the pictures in two tabs, the one that was changed last comes back', async ({
  page,
  context,
}) => {
  await openCanvas(page);
  await setBead(page, 1, 1);
  const other = await context.newPage();
  await openCanvas(other);
  await setBead(other, 8, 8);
  await closeTab(other);
  // This change comes after the other tab has closed. Choosing by the order in which the tabs were
  // opened would bring back 8,8 instead.
  await setBead(page, 2, 1);
  await closeTab(page);
  const next = await context.newPage();
  await openCanvas(next);
  expect(await beads(next)).toEqual(['1,1', '2,1']);
});

test('a duplicated tab begins with the same picture, and neither changes that of the other', async ({
  page,
}) => {
  await openCanvas(page);
  await setBead(page, 1, 1);
  const copy = await duplicate(page);
  await openTab(copy, '创作');
  await expect(canvasOf(copy)).toBeVisible();
  expect(await beads(copy)).toEqual(['1,1']);
  await setBead(copy, 2, 1);
  await setBead(page, 3, 1);
  // Each tab has set one bead since the copy was made. If 2,1 showed up in the first tab or 3,1 in
  // the copy, both would be writing to the same draft.
  for (const [tab, expected] of [
    [page, ['1,1', '3,1']],
    [copy, ['1,1', '2,1']],
  ] as const) {
    await tab.waitForTimeout(500);
    await tab.reload();
    await openTab(tab, '创作');
    await expect.poll(() => beads(tab)).toEqual(expected);
  }
});

test('a duplicated tab that is reloaded at once takes no picture from the first', async ({
  page,
}) => {
  await openCanvas(page);
  await setBead(page, 1, 1);
  const copy = await duplicate(page);
  // The copy reloads before anything is drawn in it, so that it has had hardly any time to part
  // from the first tab.
  await copy.reload();
  await openTab(copy, '创作');
  await expect.poll(() => beads(copy)).toEqual(['1,1']);
  await page.reload();
  await openTab(page, '创作');
  await expect(canvasOf(page)).toBeVisible();
  expect(await beads(page)).toEqual(['1,1']);
});

for (const [way, isKept] of [
  ['anew', false],
  ['by the back key of Safari', true],
] as const) {
  test(`a picture that another tab has taken over stays there when the first comes back ${way}`, async ({
    page,
    context,
  }) => {
    await openCanvas(page);
    await setBead(page, 1, 1);
    await page.waitForTimeout(500);
    // Events such as pagehide now report this value for persisted, whatever the browser really
    // does with the page.
    await page.evaluate((value) => {
      Object.defineProperty(PageTransitionEvent.prototype, 'persisted', { value });
    }, isKept);
    // The picture file has the same address as the app, so the tab keeps its session and with it
    // the key of the draft. The app itself is gone, which lets the other tab take the draft over.
    await page.goto('/icon-192.png');
    const other = await context.newPage();
    await openCanvas(other);
    expect(await beads(other)).toEqual(['1,1']);
    if (isKept) {
      // A page that was kept reloads itself.
      await page.evaluate(() => history.replaceState(null, '', '/'));
      // The address was changed without loading anything, so the app starts by a reload here and
      // not by a new visit as in the other case.
      await page.reload();
    } else await page.goto('/');
    for (const tab of [page, other]) {
      // The first tab has only just been loaded. The other one reloads after it, to show that the
      // first took nothing away.
      if (tab === other) await tab.reload();
      await openTab(tab, '创作');
      await expect(canvasOf(tab)).toBeVisible();
      expect(await beads(tab)).toEqual(['1,1']);
    }
  });
}

test('a picture outlives a reload in a browser that frees the locks of the old page late', async ({
  page,
  context,
}) => {
  await openCanvas(page);
  await setBead(page, 1, 1);
  const browser = await context.newPage();
  await browser.goto('/icon-192.png');
  // It waits for the lock, and so has it as soon as the page is gone.
  const key = await page.evaluate(() => sessionStorage.getItem('draft')!);
  await browser.evaluate((key) => {
    // The promise never settles, so the lock is held until this page closes.
    navigator.locks.request(key, () => new Promise(() => {}));
  }, key);
  await page.bringToFront();
  await page.reload();
  await openTab(page, '创作');
  await expect(canvasOf(page)).toBeVisible();
  expect(await beads(page)).toEqual(['1,1']);

  // No copy stays behind to come back when the picture is gone.
  await button(page, '画笔').tap();
  // The tap on the brush has switched to the rubber, so touching the same cell again clears it.
  await setBead(page, 1, 1);
  await expect.poll(() => beads(page)).toEqual([]);
  await browser.close();
  await closeTab(page);
  // A new tab has no key in its session, so it would come upon any draft that was left over.
  const next = await context.newPage();
  await openCanvas(next);
  expect(await beads(next)).toEqual([]);
});

test('all is kept after the phone has put the store to sleep', async ({ page }) => {
  await page.addInitScript(() => {
    const connections = new Set<IDBDatabase>();
    const { transaction } = IDBDatabase.prototype;
    IDBDatabase.prototype.transaction = function (...which) {
      // Connections are noted when they are used, since the app keeps them to itself.
      connections.add(this);
      return transaction.apply(this, which);
    };
    const sleep = () => {
      // Closing a connection this way fires no event on it. The app notices only when its next
      // transaction throws an InvalidStateError.
      for (const each of connections) each.close();
    };
    Object.assign(window, { sleep });
  });
  await openCanvas(page);
  await setBead(page, 1, 1);
  await page.evaluate('sleep()');
  await setBead(page, 2, 1);
  await setBead(page, 3, 1);
  await page.waitForTimeout(500);
  await page.reload();
  await openTab(page, '创作');
  await expect(canvasOf(page)).toBeVisible();
  expect(await beads(page)).toEqual(['1,1', '2,1', '3,1']);
});

test('damaged pictures are passed over, and damaged cells are empty', async ({ page }) => {
  const codes = (length: number) => new Array(length).fill('A1');
  // The lengths of the lists fit the bad sizes where they can: -2 × -2 is 4, 2.5 × 4 is 10 and
  // 5000 × 1 is 5000. Even the text 'A1A2' has the length 4 that 2 × 2 asks for. Comparing the
  // product with the length would therefore let these through, so each side and the kind of list
  // have to be checked too.
  await store(page, {
    'draft/7': { workName: '', width: 1e9, height: 0, codes: [] },
    'draft/6': { workName: '', width: -2, height: -2, codes: codes(4) },
    'draft/5': { workName: '', width: 2.5, height: 4, codes: codes(10) },
    'draft/4': { workName: '', width: 5000, height: 1, codes: codes(5000) },
    'draft/3': { workName: '', width: 2, height: 2, codes: 'A1A2' },
    'draft/2': null,
    'draft/1': { workName: 7, width: 3, height: 1, codes: ['A1', null, 'A1'] },
  });
  await openCanvas(page);
  expect(await picture(canvasOf(page))).toBe('#.#');
  // The stored name is a number and not a text, so the canvas is named after its size.
  await expect(button(page, '3x1 画布')).toBeVisible();
});

test.describe('a store that answers late', () => {
  let answer: () => Promise<void>;

  test.beforeEach(async ({ page, context }) => {
    // This tab leaves a picture with the bead 1,1 in the store, which the late answer can then
    // bring. It also creates the database.
    const before = await context.newPage();
    await openCanvas(before);
    await setBead(before, 1, 1);
    await closeTab(before);

    await page.addInitScript(() => {
      const answered = new Promise((resolve) => Object.assign(window, { answer: resolve }));
      const open = indexedDB.open.bind(indexedDB);
      IDBFactory.prototype.open = (...which) => {
        // The app gets an empty object to hang its handlers on. The true request is made only once
        // answer is called.
        const late = {} as IDBOpenDBRequest;
        answered.then(() => {
          const opening = open(...which);
          // The result is copied over before the app's handler runs, as the handler may read it
          // from its own request. An upgrade needn't be passed on, because the database exists
          // already.
          opening.onsuccess = (event) => {
            Object.assign(late, { result: opening.result });
            late.onsuccess?.(event);
          };
        });
        return late;
      };
    });
    answer = () => page.evaluate('answer()');
    await page.goto('/');
    await button(page, '同意').tap();
    await openTab(page, '创作');
    // The store is still silent here, so the app has to stop waiting and offer an empty canvas.
    await expect(canvasOf(page)).toBeVisible({ timeout: 5000 });
    expect(await beads(page)).toEqual([]);
  });

  test('still brings the old picture', async ({ page }) => {
    await answer();
    await expect.poll(() => beads(page)).toEqual(['1,1']);
  });

  test('takes nothing from someone who has begun to draw, and keeps both', async ({
    page,
    context,
  }) => {
    await setBead(page, 8, 8);
    await answer();
    await setBead(page, 9, 8);
    await expect.poll(() => beads(page)).toEqual(['8,8', '9,8']);
    await closeTab(page);
    // The tabs opened here stay open. The first takes the newer picture, so the second comes upon
    // the older one, which proves that both were kept.
    for (const expected of [['8,8', '9,8'], ['1,1']]) {
      const next = await context.newPage();
      await openCanvas(next);
      expect(await beads(next)).toEqual(expected);
    }
  });
});

/** What a browser does that keeps nothing. */
const obstacles: Record<string, (page: Page) => Promise<unknown>> = {
  'is missing': (page) =>
    page.addInitScript(() => Object.defineProperty(window, 'indexedDB', { value: undefined })),
  'says nothing': async (page) => {
    // The object returned has handlers that nobody will ever call, so neither success nor an error
    // is reported.
    const silence = 'IDBFactory.prototype.open = () => ({});';
    await page.addInitScript(silence);
    // Init scripts don't reach into workers, so the worker's own file has to be changed as well.
    await rewrite(page, '**/assets/userDatabase.worker-*.js', '', silence);
  },
  'is full': (page) =>
    page.addInitScript(() => {
      // Only writing fails. Opening the store and reading from it work as usual.
      IDBObjectStore.prototype.put = () => {
        throw new DOMException('', 'QuotaExceededError');
      };
    }),
};

const NOTICE = '新内容存不下来，画好记得导出图片哦～';

for (const [name, prepare] of Object.entries(obstacles)) {
  test(`where the store ${name}, one is told so once, and can save`, async ({ page }) => {
    await prepare(page);
    await page.goto('/');
    await button(page, '同意').tap();
    await openTab(page, '创作');
    await setBead(page, 1, 1);
    await expect(toast(page)).toHaveText(NOTICE);
    await expect(toast(page)).toBeEmpty();
    await setBead(page, 2, 1);
    // A second notice would have time to appear in this half second.
    await page.waitForTimeout(500);
    await expect(toast(page)).toBeEmpty();
    // Works are files in a folder of their own, apart from the store that is broken here, so
    // saving still succeeds.
    await button(page, '保存').tap();
    await expect(toast(page)).toHaveText('保存成功～可以在首页查看啦');
  });
}

test('a heart that will not last says so after its own toast', async ({ page }) => {
  await obstacles['is full'](page);
  await page.goto('/');
  await button(page, '同意').tap();
  await openTab(page, '模板');
  const heart = page.getByRole('listitem').getByRole('button', { name: '收藏' });
  await heart.first().tap();
  // The order counts: the notice must not replace this toast before it could be read.
  await expect(toast(page)).toHaveText('已收藏「草莓」～');
  await expect(toast(page)).toHaveText(NOTICE);
});
