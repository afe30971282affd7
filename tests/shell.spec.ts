/*
 * Drives the app in a browser and checks what surrounds its pages: error logging, caching, the
 * back key, presses and touches, slow or missing files and the offline copy. A test sets up its
 * routes, init scripts and listeners first, then opens the app through the helpers of ./app, acts
 * by role and visible name, and judges by what is shown, by focus or by the address. Checks that
 * something does not happen first wait a few hundred milliseconds, since an assertion that already
 * holds would pass before a late effect shows. Where the time between steps matters, the page's
 * clock is stopped and moved by hand.
 */
import { expect, type Locator, type Page, test } from '@playwright/test';
import {
  boxOf,
  goBack,
  openApp,
  openTab,
  restFinger,
  touchScreen,
  waitForOfflineCopy,
} from './app';

test('logs an error that nobody caught once, and goes on', async ({ page }) => {
  // The listener has to be in place before the app opens, or messages from its start would be
  // missed.
  const lines: string[] = [];
  page.on('console', (message) => lines.push(message.text()));
  await openApp(page);
  // The size error is awaited before the other two are raised. If the app logged it, its line
  // would already be in the list and the comparison with exactly two lines would fail.
  await page.evaluate(async () => {
    // What changes its own size while it is measured: every browser reports that as an error.
    await new Promise<void>((resolve) => {
      addEventListener('error', () => resolve(), { once: true });
      const box = document.body.appendChild(document.createElement('div'));
      new ResizeObserver(() => {
        box.style.height = '100px';
      }).observe(box);
    });
    // A throw inside evaluate itself would only reject the call in the test. From a timer it
    // reaches the window as an uncaught error, while the promise below takes the other path, that
    // of an unhandled rejection.
    setTimeout(() => {
      throw new Error('tap');
    });
    void Promise.reject(new Error('later'));
  });
  const logged = () => lines.filter((line) => line.startsWith('🚨 [Skill_Zoned]'));
  await expect.poll(logged).toHaveLength(2);
  // Sorted, so that it doesn't matter which of the two errors was reported first.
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

test('no other website can lay the app over itself', async ({ page, baseURL }) => {
  await page.goto(baseURL!.replace('localhost', '127.0.0.1'));
  await page.evaluate((app) => {
    document.body.innerHTML = `<iframe src="${app}" style="opacity: 0">`;
  }, baseURL);
  // Frame 0 is the page itself and frame 1 the iframe, which may not be there at the first look.
  // Chromium shows this address in a frame whose content it refused to load.
  await expect.poll(() => page.frames()[1]?.url()).toBe('chrome-error://chromewebdata/');
});

test('each visit asks for a new version of the page, but loads no script twice', async ({
  page,
  context,
}) => {
  await openApp(page);
  // A second page of the same context shares the HTTP cache with the first, as a later visit
  // would.
  const later = await context.newPage();
  await openApp(later);
  const loaded = await later.evaluate(() => {
    const addresses = [location.href, document.querySelector<HTMLScriptElement>('[src]')!.src];
    return addresses.map((address) => {
      const [file] = performance.getEntriesByName(address) as PerformanceResourceTiming[];
      // transferSize is 0 when the answer came from the cache without asking the server. A check
      // that ends in "not modified" still transfers headers and counts as more than 0. So true for
      // the page and false for the script is the wanted pair.
      return file.transferSize > 0;
    });
  });
  expect(loaded).toEqual([true, false]);
});

test('a script that slips into the page does not run', async ({ page }) => {
  await openApp(page);
  await page.evaluate(async () => {
    const image = new Image();
    // The attribute comes before the listener, and handlers run in the order they were added. Once
    // the promise resolves, an inline handler that was allowed to run would already have changed
    // the title. The source is set last, so that the error can't come before someone listens.
    image.setAttribute('onerror', "document.title = 'a script ran'");
    const failed = new Promise((resolve) => image.addEventListener('error', resolve));
    image.src = '/none';
    await failed;
  });
  await expect(page).toHaveTitle('Marloque');
});

test('a browser that is too old for the app says so by itself', async ({ page }) => {
  // With everything under /assets/ refused, the message has to work without any script or style
  // from there.
  await page.route('**/assets/**', (route) => route.abort());
  await page.route('/', async (route) => {
    const response = await route.fetch();
    // What an old browser doesn't know, this one does.
    const body = (await response.text()).replace('@supports not', '@supports');
    await route.fulfill({ response, body });
  });
  await page.goto('/');
  // The words are generated content of a pseudo-element and not part of the document's text, so
  // they are read from the computed style.
  const words = () => getComputedStyle(document.body, '::before').content;
  expect(await page.evaluate(words)).toContain('浏览器版本太旧');
});

test.describe('the back key', () => {
  const dialog = (page: Page, name: string) => page.getByRole('dialog', { name });

  // The tap puts a dot on the canvas, so that there is something to undo. The test with the
  // question relies on it at its end.
  test.beforeEach(async ({ page }) => {
    await openApp(page);
    await openTab(page, '创作');
    await page.getByRole('img', { name: '画布' }).tap();
  });

  test('closes the topmost sheet, then the next, then leaves the app', async ({ page }) => {
    await page.getByRole('button', { name: '工具箱' }).tap();
    await dialog(page, '小工具箱').getByRole('button', { name: '改变大小' }).tap();
    await expect(dialog(page, '改变画布大小')).toBeVisible();
    await goBack(page);
    await expect(dialog(page, '改变画布大小')).toBeHidden();
    // One step back may take away only the upper sheet; the one it was opened from has to be there
    // still.
    await expect(dialog(page, '小工具箱')).toBeVisible();
    await goBack(page);
    await expect(dialog(page, '小工具箱')).toBeHidden();
    // Forward has nothing to open again.
    await page.goForward();
    await expect(page.getByRole('img', { name: '画布' })).toBeVisible();
    await expect(dialog(page, '小工具箱')).toBeHidden();
    // A new Playwright page starts at about:blank, so that address means the app has been left.
    // One step has to be enough once no sheet is open.
    await goBack(page);
    expect(page.url()).toBe('about:blank');
  });

  test('can be Escape on a keyboard', async ({ page }) => {
    await page.getByRole('button', { name: '工具箱' }).tap();
    await expect(dialog(page, '小工具箱')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(dialog(page, '小工具箱')).toBeHidden();
    // Focus returns to the button that opened the sheet, so a keyboard user goes on from the same
    // place.
    await expect(page.getByRole('button', { name: '工具箱' })).toBeFocused();
    // With nothing left to close, Escape does nothing, unlike the back key, which would leave the
    // app here.
    await page.keyboard.press('Escape');
    await expect(page.getByRole('img', { name: '画布' })).toBeVisible();
  });

  test('leaves a dialog open that follows a sheet at once', async ({ page }) => {
    await page.getByRole('button', { name: '尺寸' }).tap();
    await dialog(page, '改变画布大小').getByRole('button', { name: '确定' }).tap();
    const question = dialog(page, '真的要改变大小吗？');
    await expect(question).toBeVisible();
    // The sheet closes just as the question opens. If anything from that closing came late and hit
    // the question instead, it would do so within this pause, which the first check is too early
    // to see.
    await page.waitForTimeout(400);
    await expect(question).toBeVisible();
    await goBack(page);
    await expect(question).toBeHidden();
    await expect(page.getByRole('button', { name: '撤销' })).toBeEnabled();
  });

  test('leaves the app after a reload that found a sheet open', async ({ page }) => {
    await page.getByRole('button', { name: '工具箱' }).tap();
    await dialog(page, '小工具箱').getByRole('button', { name: '改变大小' }).tap();
    await expect(dialog(page, '改变画布大小')).toBeVisible();
    await page.reload();
    await expect(page.getByRole('button', { name: '首页', exact: true })).toHaveAttribute(
      'aria-current',
      'page',
    );
    await expect(page.getByRole('dialog')).toHaveCount(0);
    // Two sheets were open at the reload, yet one step back has to lead out of the app: nothing of
    // them may be left to step through.
    await goBack(page);
    expect(page.url()).toBe('about:blank');
  });
});

test('the back key works on where a browser can not skip the entries of a frame', async ({
  page,
}) => {
  // An init script runs before the page's own scripts, so the app starts as in a browser without
  // the Navigation API.
  await page.addInitScript(() => {
    Reflect.deleteProperty(window, 'navigation');
  });
  await openApp(page);
  await openTab(page, '我的');
  await page.getByRole('button', { name: '关于我们' }).tap();
  // A web page in the app, in which two links are followed.
  const frame = page.frameLocator('iframe');
  // The last layer in the document is the page just opened, so the frame sits inside what the back
  // button closes next.
  const layer = page.locator('[data-layer]').last();
  await layer.evaluate((layer) => {
    const frame = document.createElement('iframe');
    frame.src = '/agreements/user.html';
    layer.prepend(frame);
  });
  // Following a link in a frame adds an entry to the history of the whole tab. After both links
  // there are two entries more than the app made itself.
  for (const name of ['隐私政策', '用户协议']) {
    await frame.getByRole('link', { name }).tap();
    await expect(frame.getByRole('heading', { name })).toBeVisible();
  }
  // 设置 is opened right after leaving, while the steps back over the links may still be under way.
  // They must not take the new page with them.
  await page.getByRole('button', { name: '返回' }).tap();
  await page.getByRole('button', { name: '设置' }).tap();
  await expect(page.getByRole('heading', { name: '设置' })).toBeVisible();
  // The way back over the links takes a moment.
  await expect.poll(() => page.evaluate(() => history.length)).toBe(3);
  // The three entries are about:blank, the app and 设置. So the first step back closes 设置 and the
  // second one leaves the app.
  await goBack(page);
  await expect(page.getByRole('heading', { name: '设置' })).toBeHidden();
  await goBack(page);
  expect(page.url()).toBe('about:blank');
});

test('a page that the browser brings back from its cache starts anew', async ({ page }) => {
  await openApp(page);
  await openTab(page, '工具');
  // Waiting starts before the event is sent, or a quick reload could be over before anyone
  // listens.
  const started = page.waitForEvent('load');
  // Playwright switches that cache off.
  await page.evaluate(() => {
    // persisted is what tells a page restored from the back/forward cache from one that was loaded
    // normally.
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
  });
  await started;
  // The tab 工具 was open before, so the heading of the first tab shows that the app really began
  // again.
  await expect(page.getByRole('heading', { name: 'Marloque' })).toBeVisible();
});

test('the second tap of a double tap presses nothing that the first one has brought', async ({
  page,
}) => {
  await openApp(page);
  const button = (name: string) => page.getByRole('button', { name });
  const doubleTap = async (name: string) => {
    // The place is measured once and used for both taps, so the second one hits whatever the first
    // has brought there, not the old button.
    const box = await boxOf(button(name).first());
    const middle = [box.x + box.width / 2, box.y + box.height / 2] as const;
    // Sent together, or a busy machine makes two single taps of them.
    await Promise.all([page.touchscreen.tap(...middle), page.touchscreen.tap(...middle)]);
  };
  await doubleTap('开始创作');
  await expect(page.getByRole('img', { name: '画布' })).toBeVisible();
  await page.waitForTimeout(200);
  // A second tap that got through could have put a dot on the canvas, and then there would be
  // something to undo.
  await expect(button('撤销')).toBeDisabled();
  await page.getByRole('img', { name: '画布' }).tap();

  await doubleTap('尺寸');
  await page.waitForTimeout(400);
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog')).toBeHidden();

  await page.getByRole('button', { name: '清单' }).tap();
  await page.waitForTimeout(400);
  // The key to undo lies under the one that leads back.
  await doubleTap('返回');
  // There is exactly one dot on the canvas. Had the second tap reached 撤销, that dot would be gone
  // and the key disabled.
  await expect(button('撤销')).toBeEnabled();
  // Only the second tap was lost: whoever goes on is heard.
  await button('撤销').tap();
  await expect(button('撤销')).toBeDisabled();

  await openTab(page, '模板');
  const hearts = page.getByRole('listitem').getByRole('button', { name: '收藏' });
  for (const heart of [0, 1, 2]) await hearts.nth(heart).tap();
  await openTab(page, '我的');
  await button('我的收藏').tap();
  await expect(page.getByRole('listitem')).toHaveCount(3);
  await page.waitForTimeout(400);
  // The next card comes under the finger.
  await doubleTap('收藏');
  // Three favourites less one tap leave two. If the second tap had counted on the card that moved
  // up, only one would be left.
  await page.waitForTimeout(200);
  await expect(page.getByRole('listitem')).toHaveCount(2);
});

test.describe('a press', () => {
  // Names match in part by default: 保存 would also find 保存到相册. So this helper asks for the whole
  // name.
  const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

  /** Presses with the mouse, long enough for the button to shrink, a pixel inside each edge. */
  const pressEdges = async (page: Page, button: Locator) => {
    const { x, y, width, height } = await boxOf(button);
    for (const [left, top] of [
      [1, height / 2],
      [width - 1, height / 2],
      [width / 2, 1],
      [width / 2, height - 1],
    ]) {
      await page.mouse.move(x + left, y + top);
      await page.mouse.down();
      // By the time the mouse is released, the edge has moved inwards past the pointer. The
      // release falls beside the button as it is drawn, and the press has to count all the same.
      await page.waitForTimeout(200);
      await page.mouse.up();
    }
  };

  test.beforeEach(async ({ page }) => {
    await openApp(page);
    await openTab(page, '创作');
  });

  test('counts at the very edge of a button, which shrinks away from it', async ({ page }) => {
    await button(page, '尺寸').tap();
    const width = page.getByRole('group', { name: '宽度' });
    await pressEdges(page, width.getByRole('button', { name: '＋' }));
    // The canvas starts 10 wide and each of the four edges adds one. A single lost press would
    // leave 13.
    await expect(width).toContainText('14');
    await button(page, '取消').tap();

    await button(page, '导出').tap();
    // The wait for the download begins before the press that causes it, so that a fast one isn't
    // missed.
    const downloaded = page.waitForEvent('download');
    const { x, y, height } = await boxOf(button(page, '保存到相册'));
    await page.mouse.move(x + 30, y + height - 1);
    await page.mouse.down();
    await page.waitForTimeout(200);
    await page.mouse.up();
    await downloaded;
  });

  test('on a toast reaches nothing behind it', async ({ page }) => {
    const chosen = page.locator('[aria-label^="A"][aria-pressed="true"]');
    await button(page, 'A1').tap();
    await expect(chosen).toHaveAccessibleName('A1');
    // It stays as long as the test needs.
    await page.clock.install();
    // The clock can only be moved forward, so the target lies a minute ahead, which leaves room
    // for the time this call takes. From then on timers in the page stand still and can't remove
    // the toast.
    await page.clock.pauseAt(Date.now() + 60_000);
    await button(page, '保存').tap();
    const { x, y, width, height } = (await page.getByText('画布还是空的哦').boundingBox())!;
    await page.touchscreen.tap(x + width / 2, y + height / 2);
    // Gone, it keeps nobody from what was behind it.
    await expect(page.getByRole('status')).toBeEmpty();
    // The tap itself has dismissed the toast, since no timer could, and the colour chosen before
    // is still the chosen one.
    await expect(chosen).toHaveAccessibleName('A1');
  });

  test('of Enter counts once, however long it is held', async ({ page }) => {
    await button(page, '尺寸').tap();
    const width = page.getByRole('group', { name: '宽度' });
    await width.getByRole('button', { name: '＋' }).focus();
    // A key pressed again without being released arrives as a repeat. So this is one press and
    // seven repeats, and the width goes from 10 to 11, not to 18.
    for (let repeats = 0; repeats < 8; repeats++) await page.keyboard.down('Enter');
    await page.keyboard.up('Enter');
    await expect(width).toContainText('11');
    await button(page, '取消').press('Enter');

    // It opens a dialog, whose field it would confirm next.
    await button(page, '10x10 画布').focus();
    await page.keyboard.down('Enter');
    await expect(page.getByRole('textbox')).toBeFocused();
    // The key hasn't come up since it opened the dialog, so all eight of these are repeats. They
    // reach the focused field, where a fresh Enter would confirm the name, but the dialog has to
    // stay.
    for (let repeats = 0; repeats < 8; repeats++) await page.keyboard.down('Enter');
    await page.keyboard.up('Enter');
    await expect(page.getByRole('dialog')).toHaveAccessibleName('给作品起个名字吧');
    await page.keyboard.press('Escape');
    await expect(button(page, '10x10 画布')).toBeFocused();
  });

  test('that is still held when a question comes leaves it open', async ({ page }) => {
    await openTab(page, '我的');
    await page.getByRole('button', { name: '点击登录' }).tap();
    const heading = await boxOf(page.getByRole('heading', { name: '欢迎登录' }));
    const touch = await touchScreen(page);
    const question = page.getByRole('dialog', { name: '使用测试账号登录?' });
    await restFinger(page);
    // The finger stays down while the question appears. Only touchEnd below lifts it, and that
    // release must not count as a tap on the question or beside it.
    await touch('touchStart', { x: 180, y: heading.y + 150 });
    await expect(question).toBeVisible();
    await touch('touchEnd');
    await page.waitForTimeout(400);
    await expect(question).toBeVisible();
  });

  test('that slides a little on a picture still counts', async ({ page }) => {
    await openTab(page, '我的');
    await page.getByRole('button', { name: '点击登录' }).tap();
    const { x, y } = await boxOf(button(page, 'QQ登录').locator('img'));
    await page.mouse.move(x + 8, y + 8);
    await page.mouse.down();
    // The pointer slides 8 pixels to the right and 4 down. Browsers take such a move on an image
    // as the start of dragging it, and then no click follows.
    await page.mouse.move(x + 16, y + 12, { steps: 8 });
    await page.mouse.up();
    // The request to accept the agreements is the answer to the login button, so it proves that
    // the press arrived.
    await expect(page.getByRole('status')).toHaveText('请阅读并同意《用户协议》和《隐私政策》');
  });
});

test('quick dots count also while a closed sheet is still on its way out', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  await page.getByRole('button', { name: '尺寸' }).tap();
  // Measured while the sheet is still open, so that nothing stands between closing it and the
  // first dot.
  const box = (await page.getByRole('img', { name: '画布' }).boundingBox())!;
  // A busy machine would leave too long a time between the taps.
  await page.clock.install();
  await page.clock.pauseAt(Date.now() + 60_000);
  await page.getByRole('button', { name: '取消' }).tap();
  for (const x of [10, 40, 70, 100]) {
    // The page's time moves only here, so the taps come 150, 300, 450 and 600 ms after the sheet
    // was told to close, however slow the machine is.
    await page.clock.runFor(150);
    await page.touchscreen.tap(box.x + x, box.y + 10);
  }
  await page.getByRole('button', { name: '清单' }).tap();
  // One entry that ends in 4 means that the four taps, 30 pixels apart, gave four dots of one
  // colour. A lost tap would show a smaller number.
  await expect(page.getByRole('listitem')).toHaveText(/x 4$/);
});

test('a sheet that was pulled a little goes back, and pulled far it closes', async ({ page }) => {
  await openApp(page);
  await openTab(page, '创作');
  await page.getByRole('button', { name: '尺寸' }).tap();
  const sheet = page.getByRole('dialog');
  const touch = await touchScreen(page);
  const heading = page.getByRole('heading', { name: '改变画布大小' });
  await expect(heading).toBeInViewport();
  // The resting place of the heading is the measure for everything below: the sheet has to follow
  // the finger and later return to exactly this height.
  const { y } = await boxOf(heading);
  const top = async () => (await heading.boundingBox())!.y;

  await touch('touchStart', { x: 180, y });
  await touch('touchMove', { x: 180, y: y + 40 });
  await expect.poll(top).toBeGreaterThan(y + 20);
  await page.waitForTimeout(200);
  // A second finger joins while the first stays where it is, then touchEnd lifts them. The sheet
  // must not get stuck halfway when a pull ends like this.
  await touch('touchStart', { x: 180, y: y + 40 }, { x: 60, y: y + 90 });
  await touch('touchEnd');
  await expect.poll(top).toBe(y);

  await touch('touchStart', { x: 180, y });
  // A pull of 40 pixels went back, and one of 200 has to close the sheet. Where the limit lies
  // between them is left open here.
  await touch('touchMove', { x: 180, y: y + 200 });
  await touch('touchEnd');
  await expect(sheet).toBeHidden();
});

test('a tab and a page that are slow to come say so, and can be left', async ({ page }) => {
  // The executor of the promise runs at once and puts its resolve into send, so the empty function
  // is never the one called below.
  let send = () => {};
  const sent = new Promise<void>((resolve) => {
    send = resolve;
  });
  // Both files are held until send() is called; after that, requests for them pass without delay.
  await page.route(/ToolboxPage|AboutPage/, async (route) => {
    await sent;
    await route.continue();
  });
  await openApp(page);
  await openTab(page, '工具');
  await expect(page.getByRole('progressbar')).toBeVisible();
  await openTab(page, '我的');
  // The page is left once by its own button and once by the back key. As its file is still held,
  // opening it again shows the progress bar each time.
  for (const leave of [
    () => page.getByRole('button', { name: '返回' }).tap(),
    () => goBack(page),
  ]) {
    await page.getByRole('button', { name: '关于我们' }).tap();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await leave();
    await expect(page.getByRole('progressbar')).toBeHidden();
  }
  await page.getByRole('button', { name: '关于我们' }).tap();
  // The held files come now. The tab 工具, which was left long ago, must not push itself in front of
  // the page that is open.
  send();
  await expect(page.getByRole('heading', { name: '关于我们' })).toBeVisible();
  await expect(page.getByRole('progressbar')).toBeHidden();
});

test('however often one tries to open a tab without a network, the app stays', async ({
  page,
  context,
}) => {
  await page.route(/ToolboxPage/, (route) => route.abort());
  await openApp(page);
  // The network goes only after the app has loaded, so just the tab's own file is missing.
  await context.setOffline(true);
  await openTab(page, '工具');
  // If a retry reloaded the page without a network, the browser's error page would replace the
  // app, and neither the next button nor the tab 首页 could be found.
  for (let tries = 0; tries < 4; tries++) {
    await page.getByRole('button', { name: '重新打开' }).tap();
    await restFinger(page);
  }
  await openTab(page, '首页');
  await expect(page.getByRole('heading', { name: 'Marloque' })).toBeVisible();
});

test('a finger that pulls to the right does not leave the app', async ({ page }) => {
  await openApp(page);
  const touch = await touchScreen(page);
  for (const name of ['最近作品', 'Marloque']) {
    const { y } = (await page.getByRole('heading', { name }).boundingBox())!;
    await touch('touchStart', { x: 40, y: y + 60 });
    // The finger goes from 40 to 325 in steps of 15 pixels, a long pull of the kind some browsers
    // take as going back.
    for (let x = 40; x < 340; x += 15) await touch('touchMove', { x, y: y + 60 });
    await touch('touchEnd');
  }
  // Leaving the page would take a moment, so the check waits for it.
  await page.waitForTimeout(500);
  await expect(page.getByRole('navigation')).toBeVisible();
});

test.describe('offline', () => {
  // Without a service worker there is no stored copy, and the tests of this group would have
  // nothing to load offline.
  test.use({ serviceWorkers: 'allow' });

  const openAndStore = async (page: Page) => {
    await openApp(page);
    await waitForOfflineCopy(page);
  };

  test('the app and its agreements open without a network after one visit', async ({
    page,
    context,
  }) => {
    await openAndStore(page);
    await context.setOffline(true);
    // With the network off, the reload can succeed only from the stored copy.
    await page.reload();
    await openTab(page, '我的');
    await page.getByRole('button', { name: '用户协议' }).tap();
    await expect(page.getByRole('heading', { name: '作品属于你' })).toBeVisible();
    await page.goto('/agreements/privacy.html');
    await expect(page.getByRole('heading', { name: '隐私政策' })).toBeVisible();
  });

  test('the stored app opens at its own address only', async ({ page, context }) => {
    await openAndStore(page);
    // The route is set on the context, because requests that pass through a service worker don't
    // reach the routes of a page. The address shares its file name with a stored agreement but not
    // its path, so the host's own page has to appear.
    await context.route('**/legal/privacy.html', (route) =>
      route.fulfill({ contentType: 'text/html; charset=utf-8', body: '本公司的隐私政策' }),
    );
    await page.goto('/legal/privacy.html');
    await expect(page.getByText('本公司的隐私政策')).toBeVisible();
    await context.setOffline(true);
    // A query after the address doesn't make it another page: the stored app has to open even so.
    await page.goto('/?from=friend');
    await expect(page.getByRole('button', { name: '创作', exact: true })).toBeVisible();
  });

  test('a new version leaves the open app what it still needs', async ({ page, context }) => {
    await openAndStore(page);
    await openTab(page, '创作');
    await page.getByRole('img', { name: '画布' }).tap();
    // Its export has another name, and the host has the new files only.
    await context.route('**/sw.js?new', async (route) => {
      // The real worker script is served without the entry for the export file, so the new version
      // neither stores that file nor knows it.
      const response = await route.fetch();
      const script = await response.text();
      await route.fulfill({ response, body: script.replace(/{url:"assets\/export[^}]*},/, '') });
    });
    // The host no longer has the file either. What the open app needs can then come only from the
    // copy of the first version.
    await context.route('**/assets/export*', (route) => route.fulfill({ status: 404 }));
    await page.evaluate(async () => {
      // Another script address for the same scope makes the browser install a new worker beside
      // the active one. The loop ends when the installation does, well or badly.
      const { installing } = await navigator.serviceWorker.register('/sw.js?new');
      while (installing?.state === 'installing') {
        await new Promise((resolve) => setTimeout(resolve, 50));
      }
    });
    // Time to take over, if it does.
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: '导出' }).tap();
    const downloaded = page.waitForEvent('download');
    await page.getByRole('button', { name: '保存到相册' }).tap();
    await downloaded;
  });

  test('half an update leaves no blank app', async ({ page, context }) => {
    // As many hosts answer when a file is missing.
    await context.route('**/assets/*.js', (route) =>
      route.request().serviceWorker()
        ? route.fulfill({ contentType: 'text/html', body: '<!doctype html>' })
        : route.continue(),
    );
    // The page's own requests go through, so this visit works. Only what the service worker
    // fetches for its store comes back as HTML.
    await openApp(page);
    await page.evaluate(async () => {
      // If the app has registered this worker already, the same registration comes back.
      // installing is null when that attempt is over, and then there is nothing to wait for.
      const { installing } = await navigator.serviceWorker.register('/sw.js');
      while (installing && !/redundant|activated/.test(installing.state)) {
        await new Promise((resolve) => setTimeout(resolve, 50));
      }
    });
    // Whether the worker gave up or became active, the next visit has to work. Had it kept HTML in
    // place of scripts, the app would stay blank here.
    await openApp(page);
  });
});
