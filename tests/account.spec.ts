import { expect, type Page, type Request, test } from '@playwright/test';
import {
  goBack,
  openApp,
  openTab,
  reloadAfter,
  restFinger,
  rewrite,
  store,
  waitForOfflineCopy,
} from './app';
import { kill, makeProfile } from './profile';

/** Opens the app and yields the number in the first log line that matches. */
async function openAndRead(page: Page, line: RegExp): Promise<string> {
  const logged = page.waitForEvent('console', (message) => line.test(message.text()));
  await openApp(page);
  return line.exec((await logged).text())![1];
}

const storedUser = (page: Page) => openAndRead(page, /^_userInfo (.*)/);

async function newUser(page: Page): Promise<string> {
  const user = await openAndRead(page, /^UserInfoDbProvider插入数据.*"id":(\d+)/);
  // It is logged while it is being stored, and the store answers nobody else before that is done.
  await stored(page);
  return user;
}

test('a guest is the same one after a restart and in a second tab', async ({ page, context }) => {
  const guest = await newUser(page);
  expect(await storedUser(page)).toBe(guest);
  const tabs = [page, await context.newPage()];
  expect(await Promise.all(tabs.map(storedUser))).toEqual([guest, guest]);
});

test.describe('without a network', () => {
  test.use({ serviceWorkers: 'allow' });

  test('a guest is the same one', async ({ page, context }) => {
    const guest = await newUser(page);
    await waitForOfflineCopy(page);
    // What the browser has by chance may be gone by then.
    await (await context.newCDPSession(page)).send('Network.clearBrowserCache');
    await context.setOffline(true);
    expect(await storedUser(page)).toBe(guest);
  });
});

test('a damaged database starts anew', async ({ page }) => {
  const guest = await newUser(page);
  await withStore(page, async (table) => {
    const file = await new Promise<Uint8Array>((resolve) => {
      const reading = table.get('database.db');
      reading.onsuccess = () => resolve(reading.result);
    });
    table.put(file.fill(120, 50), 'database.db');
  });
  const next = await newUser(page);
  expect(next).not.toBe(guest);
  expect(await storedUser(page)).toBe(next);
});

/** Works on the app's store in the page. */
const withStore = <T>(page: Page, work: (table: IDBObjectStore) => Promise<T>): Promise<T> =>
  page.evaluate(`new Promise((resolve, reject) => {
    const opening = indexedDB.open('marloque');
    opening.onsuccess = async () => {
      const { result: db } = opening;
      const changes = db.transaction('values', 'readwrite');
      const answer = await (${work})(changes.objectStore('values'));
      changes.oncomplete = () => resolve(answer);
      changes.onerror = reject;
      db.close();
    };
  })`);

/** The names of all that the app keeps. */
async function stored(page: Page): Promise<unknown[]> {
  const values = await withStore(
    page,
    (table) =>
      new Promise<unknown[]>((resolve) => {
        const reading = table.getAllKeys();
        reading.onsuccess = () => resolve(reading.result);
      }),
  );
  const files = await page.evaluate(async () => {
    const names: string[] = [];
    for await (const name of (await navigator.storage.getDirectory()).keys()) names.push(name);
    return names;
  });
  return [...values, ...files];
}

/** Agrees, and waits until a busy browser has stored it. */
async function accept(page: Page): Promise<void> {
  await button(page, '同意').click();
  await expect.poll(() => stored(page)).toContain('READ_AGGREMENT');
}

const consent = (page: Page) => page.getByRole('dialog', { name: '服务协议和隐私政策' });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const toast = (page: Page) => page.getByRole('status');

test('a first start asks for consent, and a second does not', async ({ page, baseURL }) => {
  const sent: string[] = [];
  page.on('request', (request) => sent.push(`${request.method()} ${request.url()}`));
  const loaded = page.waitForEvent('requestfinished', (file) => file.url().includes('catalogue'));
  await page.goto('/');
  await button(page, '不同意').tap();
  await button(page, '查看协议').tap();
  // Neither a key nor a tap beside it gets past the question.
  await goBack(page);
  await page.keyboard.press('Escape');
  await page.touchscreen.tap(180, 10);
  await expect(consent(page)).toBeVisible();
  // Meanwhile the app's own files come, and nobody is told anything.
  await loaded;
  const isOwnFile = /^GET \/(assets\/.*|icon-192\.png)?$/;
  expect(sent.filter((each) => !isOwnFile.test(each.replace(`${baseURL}`, '')))).toEqual([]);

  await reloadAfter(page, () => button(page, '同意').tap());
  await expect(button(page, '首页')).toBeVisible();
  await expect(consent(page)).toHaveCount(0);
});

test('the templates load while the agreement is read', async ({ page, context }) => {
  const loaded = page.waitForEvent('requestfinished', (file) => file.url().includes('catalogue'));
  await page.goto('/');
  await loaded;
  await context.setOffline(true);
  await button(page, '同意').tap();
  await openTab(page, '模板');
  await expect(page.getByRole('button', { name: /^草莓/ })).toBeVisible();
});

test('once one tab has agreed, no question is left in the others', async ({ page, context }) => {
  const other = await context.newPage();
  await other.goto('/');
  await button(other, '不同意').tap();
  await expect(button(other, '查看协议')).toBeVisible();
  await page.goto('/');
  await button(page, '同意').tap();
  await expect(button(other, '首页')).toBeVisible();
  await expect(other.getByRole('dialog')).toHaveCount(0);
});

test('what a slow store tells late still counts', async ({ page, context }) => {
  await store(page, { READ_AGGREMENT: true, favorite_template_ids: ['magic2_01_dragon'] });
  const busy = await context.newPage();
  await store(busy, {});
  await busy.goto('/agreements/user.html');
  // Nobody else gets at the store until this page closes.
  withStore(busy, async (table) => {
    for (;;) {
      await new Promise((resolve) => {
        table.count().onsuccess = resolve;
      });
      document.title = 'busy';
    }
  }).catch(() => {});
  await expect(busy).toHaveTitle('busy');
  await page.goto('/');
  await expect(consent(page)).toBeVisible();
  await busy.close();
  await openTab(page, '我的');
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByRole('button', { name: '我的收藏' }).tap();
  await expect(page.getByRole('listitem')).toHaveText([/小龙/]);
});

test('whoever leaves without agreeing can come back', async ({ page }) => {
  await page.goto('/');
  await button(page, '不同意').tap();
  await button(page, '退出应用').tap();
  await button(page, '重新打开').tap();
  await expect(consent(page)).toBeVisible();
});

test.describe('a log-in', () => {
  const logInButton = (page: Page) => page.getByRole('button', { name: '点击登录' });

  const openLogin = async (page: Page) => {
    await openApp(page);
    await openTab(page, '我的');
    await logInButton(page).tap();
  };
  const agree = (page: Page) => page.getByRole('checkbox').tap();

  test('lasts across restarts, and counts in every tab', async ({ page, context }) => {
    const other = await context.newPage();
    await openApp(other);
    await openTab(other, '我的');
    // A tab behind another moves nothing, so nothing in it can be tapped.
    await page.bringToFront();
    await openLogin(page);
    await button(page, 'QQ登录').tap();
    await expect(toast(page)).toHaveText('请阅读并同意《用户协议》和《隐私政策》');
    await agree(page);
    await button(page, 'QQ登录').tap();
    await button(page, '确定').tap();
    await expect(toast(page)).toHaveText('绑定成功');
    await expect(page.getByText('QQ豆友')).toBeVisible();
    await expect(other.getByText('QQ豆友')).toBeVisible();
    await page.reload();
    await openTab(page, '我的');
    await expect(page.getByText('QQ豆友')).toBeVisible();
  });

  test('is heard at once when the user has agreed, as a toast on it has asked', async ({
    page,
  }) => {
    await openLogin(page);
    // It would stay as long as the test takes.
    await page.clock.install();
    await page.clock.pauseAt(Date.now() + 60_000);
    await button(page, '微信登录').tap();
    await expect(toast(page)).toHaveText('请阅读并同意《用户协议》和《隐私政策》');
    await agree(page);
    await button(page, '微信登录').tap();
    await expect(page.getByRole('dialog')).toContainText('这是模拟的微信登录');
  });

  for (const [name, prepare, answer] of [
    ['the user declines', async () => {}, '取消'],
    [
      'the server is gone',
      (page: Page) => page.route('**/commonpay/**', (route) => route.abort()),
      '确定',
    ],
    [
      'the server answers rubbish',
      (page: Page) => page.route('**/sns/**', (route) => route.fulfill({ body: '<html>' })),
      '确定',
    ],
  ] as const) {
    test(`says so when ${name}`, async ({ page }) => {
      await openLogin(page);
      await prepare(page);
      await agree(page);
      await button(page, '微信登录').tap();
      await button(page, answer).tap();
      await expect(toast(page)).toHaveText('绑定失败');
      await expect(page.getByRole('heading', { name: '欢迎登录' })).toBeHidden();
      await expect(logInButton(page)).toBeVisible();
    });
  }

  test('works where the database never arrives', async ({ page }) => {
    await page.clock.install();
    await page.route('**/*.wasm', () => new Promise(() => {}));
    const asked = page.waitForRequest('**/*.wasm');
    const opened = openLogin(page);
    await asked;
    await page.clock.fastForward(10_000);
    await opened;
    await agree(page);
    await button(page, 'QQ登录').tap();
    await button(page, '确定').tap();
    await expect(toast(page)).toHaveText('绑定成功');
  });

  test('shows that it goes on, and closes no other page when it ends late', async ({ page }) => {
    await openLogin(page);
    let answer = () => {};
    await page.route('**/commonpay/**', async (route) => {
      await new Promise<void>((resolve) => {
        answer = resolve;
      });
      await route.continue();
    });
    await agree(page);
    await button(page, '微信登录').tap();
    const asked = page.waitForRequest('**/commonpay/**');
    await button(page, '确定').tap();
    await asked;
    await expect(
      page.getByRole('button', { name: '微信登录' }).getByRole('progressbar'),
    ).toBeVisible();
    await expect(button(page, 'QQ登录')).toBeDisabled();
    await button(page, '跳过').tap();
    await expect(logInButton(page).getByRole('progressbar')).toBeVisible();
    await button(page, '关于我们').tap();
    answer();
    await expect(toast(page)).toHaveText('绑定成功');
    await expect(page.getByRole('heading', { name: '关于我们' })).toBeVisible();
  });
});

test('one can draw where the browser stores nothing, and is told so', async ({ page }) => {
  await page.addInitScript(() => {
    // In the words of a private tab of Safari.
    const refuse = () => {
      throw new DOMException('for an unknown transient reason', 'UnknownError');
    };
    for (const name of ['indexedDB', 'sessionStorage', 'BroadcastChannel']) {
      Object.defineProperty(window, name, { get: refuse });
    }
    navigator.storage.getDirectory = async () => refuse();
  });
  const refuse = "throw new DOMException('', 'UnknownError')";
  const inWorker = `StorageManager.prototype.getDirectory = async () => { ${refuse} };`;
  await rewrite(page, '**/assets/fileWriter.worker-*.js', '', inWorker);
  await page.goto('/');
  await button(page, '同意').tap();
  await expect(page.getByText('空位置')).toHaveCount(4);
  await openTab(page, '创作');
  await page.getByRole('img', { name: '画布' }).tap();
  await expect(button(page, '撤销')).toBeEnabled();
  await expect(toast(page)).toContainText('新内容存不下来');
  await button(page, '保存').tap();
  await expect(toast(page)).toContainText('这里不能保存，');
});

test('the app opens and draws while the servers are silent', async ({ page }) => {
  // Each question keeps one of the few connections that a browser has.
  const open = new Set<Request>();
  let most = 0;
  await page.route(/common|Browser|Appcomm/, (route) => {
    most = Math.max(most, open.add(route.request()).size);
    return new Promise(() => {});
  });
  page.on('requestfailed', (request) => open.delete(request));
  await openApp(page);
  await expect.poll(() => most).toBe(2);
  await openTab(page, '我的');
  await expect(page.getByText('欢迎回来，继续创作吧')).toBeVisible();
  await openTab(page, '创作');
  await page.getByRole('img', { name: '画布' }).tap();
  await expect(button(page, '撤销')).toBeEnabled();
  expect(most).toBe(2);
});

test("the filing number doesn't wait for the account's silent server", async ({ page }) => {
  await page.route('**/common*/**', () => new Promise(() => {}));
  await page.route('**/GetAppSet*', (route) =>
    route.fulfill({ json: { data: { F_BeianCode: '京ICP备1号' } } }),
  );
  await openApp(page);
  await openTab(page, '我的');
  await page.getByText('关于我们').tap();
  await expect(page.getByText('ICP备案号：京ICP备1号')).toBeVisible();
});

test('withdrawing consent clears all of it, in every tab', async ({ page, context }) => {
  const tabs = [page, await context.newPage()];
  await page.goto('/');
  await button(page, '同意').tap();
  for (const tab of tabs) {
    if (tab !== page) await tab.goto('/');
    await openTab(tab, '创作');
    await expect(tab.getByRole('img', { name: '画布' })).toBeVisible();
  }
  await page.bringToFront();
  await openTab(page, '我的');
  await button(page, '撤回同意隐私政策').tap();
  await expect(page.getByRole('dialog')).toContainText('作品、画布上的图案、收藏和登录信息');
  // A stroke that isn't stored yet must not come back either, nor a work that is just being saved.
  await tabs[1].bringToFront();
  await tabs[1].getByRole('img', { name: '画布' }).tap();
  await button(tabs[1], '保存').tap();
  await button(page, '确定撤回').dispatchEvent('click');
  for (const tab of tabs) {
    await expect(consent(tab)).toBeVisible();
    await expect.poll(() => stored(tab)).toEqual([]);
  }
});

test('a withdrawal that fails halfway says so, and can be done again', async ({
  page,
  context,
}) => {
  await openApp(page);
  await page.evaluate(async () => {
    const files = await navigator.storage.getDirectory();
    await files.getDirectoryHandle('works', { create: true });
    const { prototype } = FileSystemDirectoryHandle;
    prototype.removeEntry = async () => {
      throw new DOMException('', 'NoModificationAllowedError');
    };
  });
  const withdraw = async (tab: Page) => {
    await openTab(tab, '我的');
    await button(tab, '撤回同意隐私政策').tap();
    await button(tab, '确定撤回').tap();
  };
  await withdraw(page);
  await expect(toast(page)).toHaveText('没能全部清除～ 请重新打开应用再试');

  const next = await context.newPage();
  await page.close();
  await next.goto('/');
  await withdraw(next);
  await expect(consent(next)).toBeVisible();
  expect(await stored(next)).toEqual([]);
});

test('a withdrawal that the store never answers takes no work, and one can go on saving', async ({
  page,
}) => {
  await openApp(page);
  await openTab(page, '创作');
  await page.getByRole('img', { name: '画布' }).tap();
  await button(page, '保存').tap();
  await expect(toast(page)).toHaveText('保存成功～可以在首页查看啦');
  await page.evaluate(() => {
    const silent = () => ({}) as never;
    const table = { get: silent, put: silent, clear: silent, transaction: { commit: silent } };
    IDBDatabase.prototype.transaction = () => ({ objectStore: () => table }) as never;
  });
  await expect(toast(page)).toBeEmpty();
  await openTab(page, '我的');
  await button(page, '撤回同意隐私政策').tap();
  await button(page, '确定撤回').tap();
  await openTab(page, '创作');
  await expect(toast(page)).toBeEmpty();
  await button(page, '保存').tap();
  await expect(toast(page)).toHaveText('保存成功～可以在首页查看啦');
  await openTab(page, '首页');
  await expect(page.getByRole('figure')).toHaveCount(2);
});

test('the browser keeps no answer of a server that a withdrawn consent would leave behind', async ({
  page,
}) => {
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.url()));
  await openApp(page);
  await openTab(page, '我的');
  await page.getByRole('button', { name: '点击登录' }).tap();
  await page.getByRole('checkbox').tap();
  await button(page, '微信登录').tap();
  await button(page, '确定').tap();
  await expect(toast(page)).toHaveText('绑定成功');
  const answers = asked.filter((url) => url.includes('/sns/'));
  expect(answers).toHaveLength(2);
  for (const url of answers) {
    const left = page.evaluate(
      (url) => fetch(url, { cache: 'only-if-cached', mode: 'same-origin' }),
      url,
    );
    await expect(left).rejects.toThrow();
  }
});

test('a withdrawn consent stays withdrawn when the browser is killed', async ({ baseURL }) => {
  test.slow();
  const { launch, remove } = await makeProfile(baseURL);
  const agreed = await launch();
  const page = await agreed.newPage();
  await page.goto('/');
  await accept(page);
  // Closed properly, it has everything on disk.
  await agreed.close();

  const killed = await launch();
  const again = await killed.newPage();
  await again.goto('/');
  await button(again, '我的').click();
  await button(again, '撤回同意隐私政策').click();
  await button(again, '确定撤回').click();
  await expect(consent(again)).toBeVisible();
  await kill(killed);

  const restarted = await launch();
  const tabs = [await restarted.newPage(), await restarted.newPage()];
  await Promise.all(tabs.map((tab) => tab.goto('/')));
  for (const tab of tabs) await expect(consent(tab)).toBeVisible();
  await restarted.close();
  await remove();
});

test('feedback is thanked for, and ends on the main page', async ({ page }) => {
  await openApp(page);
  await openTab(page, '我的');
  await button(page, '意见反馈').tap();
  await button(page, '提交反馈').tap();
  await expect(toast(page)).toHaveText('请填写反馈内容');
  await page.getByRole('textbox').fill('豆子真好看');
  const ring = page.evaluate(
    () =>
      new Promise((resolve) => {
        new MutationObserver(() => {
          const ring = document.querySelector('[role="progressbar"]');
          if (!ring) return;
          for (const animation of ring.getAnimations()) animation.currentTime = 50;
          resolve(getComputedStyle(ring).visibility);
        }).observe(document.body, { childList: true, subtree: true });
      }),
  );
  await button(page, '提交反馈').tap();
  // The waiting box doesn't stand there empty first.
  expect(await ring).toBe('visible');
  await expect(toast(page)).toHaveText('感谢你的宝贵意见，我们会认真查看~');
  await expect(page.getByRole('textbox')).toHaveCount(0);
  await expect(button(page, '我的')).toBeVisible();
});

test('feedback that was left is forgotten, and its field shows a pale hint', async ({ page }) => {
  await openApp(page);
  await openTab(page, '我的');
  const field = page.getByRole('textbox');
  await button(page, '意见反馈').tap();
  await field.fill('豆子真好看');
  await button(page, '返回').tap();
  await expect(field).toHaveCount(0);
  await button(page, '意见反馈').tap();
  await expect(field).toHaveValue('');
  // The oldest browsers don't tell a hint's colour, but they show it.
  const seen = await field.screenshot({ animations: 'disabled' });
  const darkest = await page.evaluate(
    async (png) => {
      const image = await createImageBitmap(await (await fetch(png)).blob());
      const context = new OffscreenCanvas(image.width, image.height).getContext('2d')!;
      context.drawImage(image, 0, 0);
      const { data } = context.getImageData(0, 0, image.width, image.height);
      return data.reduce((least, channel) => Math.min(least, channel), 255);
    },
    `data:image/png;base64,${seen.toString('base64')}`,
  );
  expect(darkest).toBeGreaterThan(145);
  expect(darkest).toBeLessThan(180);
});

test('the about page shows a filing number and its page only where the server tells them', async ({
  page,
  context,
}) => {
  let filing = {};
  await page.route('**/GetAppSet*', (route) => route.fulfill({ json: { data: filing } }));
  const openAbout = async () => {
    const answered = page.waitForEvent('requestfinished', (file) => /GetAppSet/.test(file.url()));
    await openApp(page);
    await answered;
    await openTab(page, '我的');
    await page.getByText('关于我们').tap();
    await expect(page.getByText(/^v \d/)).toBeVisible();
  };
  await openAbout();
  await expect(page.getByText('备案号')).toHaveCount(0);

  filing = { F_BeianCode: '京ICP备12345678号', F_BeianUrl: 'https://filing.test/' };
  await openAbout();
  await context.route('https://filing.test/', (route) => route.fulfill({ body: '' }));
  const opened = context.waitForEvent('page');
  // The line that led here lay in the same place.
  await restFinger(page);
  await page.getByRole('button', { name: 'ICP备案号：京ICP备12345678号' }).tap();
  await (await opened).waitForURL('https://filing.test/');
});
