import { expect, type Page, test } from '@playwright/test';
import { goBack, openApp, openTab } from './app';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Opens the user agreement, for which a host has written another text. */
async function openOwn(page: Page, body: string | Buffer, contentType = 'text/html') {
  await page.route('**/agreements/user.html', (route) => route.fulfill({ contentType, body }));
  await openApp(page);
  await openTab(page, '我的');
  await button(page, '用户协议').tap();
}

test('an agreement that leads to another is closed by one key', async ({ page, context }) => {
  await openApp(page);
  await openTab(page, '我的');
  const titles = page.getByRole('heading', { level: 1 });
  for (const name of ['个人信息收集清单', '第三方信息共享清单']) {
    await page.getByRole('button', { name }).tap();
    await expect(titles).toHaveText([name, name]);
    await button(page, '返回').tap();
    await expect(titles).toHaveText(['我的']);
  }
  await page.getByRole('button', { name: '用户协议' }).tap();
  await expect(titles).toHaveText(['用户协议', '用户协议']);
  await context.setOffline(true);
  await page.getByRole('link', { name: '隐私政策' }).tap();
  await expect(button(page, '重新打开')).toBeVisible();
  await context.setOffline(false);
  await button(page, '重新打开').tap();
  await expect(titles).toHaveText(['隐私政策', '隐私政策']);
  await expect(titles.last()).toBeInViewport();
  // Keys and screen readers go on there.
  await expect(titles.last()).toBeFocused();
  await page.keyboard.press('End');
  await expect(page.getByRole('link', { name: '用户协议' })).toBeInViewport();
  await goBack(page);
  await expect(titles).toHaveText(['我的']);
  await goBack(page);
  expect(page.url()).toBe('about:blank');
});

test('an agreement leads to its parts and to those of others, whose names it takes over', async ({
  page,
}) => {
  const filler = '<p>条款</p>'.repeat(40);
  await page.route('**/agreements/more/sdk.html', (route) =>
    route.fulfill({
      contentType: 'text/html; charset=utf-8',
      body: `<title>合作方</title>${filler}<h4 id="s3">统计</h4>${filler}`,
    }),
  );
  await openOwn(
    page,
    `<style>html, body { height: 100%; overflow-x: hidden }</style>
      <a href="#联系">联系</a> <a href="#100%">费用</a> <a href="more/sdk.html#s3">点击这里</a>
      ${filler}<h4 id="联系">联系我们</h4>${filler}<a name="100%">全部费用</a>`,
    'text/html; charset=utf-8',
  );
  const last = page.getByText('全部费用');
  await expect(last).toBeVisible();
  await page.keyboard.press('End');
  await expect(last).toBeInViewport();
  await page.keyboard.press('Home');
  for (const [link, part] of [
    ['联系', '联系我们'],
    ['费用', '全部费用'],
    ['点击这里', '统计'],
  ]) {
    await expect(page.getByText(part, { exact: true })).not.toBeInViewport();
    await page.getByRole('link', { name: link, exact: true }).tap();
    await expect(page.getByText(part, { exact: true })).toBeInViewport();
    await expect(page.getByText(part, { exact: true })).toBeFocused();
  }
  await expect(page.getByRole('heading', { level: 1 })).toHaveText(['合作方']);
});

for (const [encoding, type, bytes, text] of [
  [
    'that its server names',
    'text/html; charset=gbk',
    '\xd3\xc3\xbb\xa7\xd0\xad\xd2\xe9',
    '用户协议',
  ],
  ['that it names', 'text/html', '<meta charset=big5>\xa5\xce\xa4\xe1\xa8\xf3\xc4\xb3', '用戶協議'],
  [
    'that its first bytes tell',
    'text/html',
    '\xff\xfe\x28\x75\x37\x62\x4f\x53\xae\x8b',
    '用户协议',
  ],
  ['that nobody names', 'text/html; charset=utf-8', '\xd3\xc3\xbb\xa7\xd0\xad\xd2\xe9', '用户协议'],
  [
    'that it has, though two characters are damaged',
    'text/html; charset=utf-8',
    '\xe7\x94\xa8\xff\xff\xe6\x88\xb7',
    '用\uFFFD\uFFFD户',
  ],
]) {
  test(`an agreement is read in the encoding ${encoding}`, async ({ page }) => {
    await openOwn(page, Buffer.from(bytes, 'latin1'), type);
    await expect(page.locator('[data-layer] body')).toHaveText(text);
  });
}

test('an agreement that was written for phones shows its letters, colours and pictures', async ({
  page,
}) => {
  await openOwn(
    page,
    `<style>
        html { font-size: 13.3333vw }
        :root { --ink: rgb(200 0 100) }
        p { font-size: .28rem; color: var(--ink); background: url("bead.png") }
      </style><p>条款</p>`,
    'text/html; charset=utf-8',
  );
  const text = page.getByText('条款');
  await expect(text).toHaveCSS('font-size', /^13\.4/);
  await expect(text).toHaveCSS('color', 'rgb(200, 0, 100)');
  await expect(text).toHaveCSS('background-image', /\/agreements\/bead\.png/);
});

test("an agreement shows as it is written, but can't reach the app around it", async ({ page }) => {
  const script = "top.document.title = 'script'";
  await page.route('**/agreements/own.js', (route) => route.fulfill({ body: script }));
  await page.route('**/agreements/bead.png', (route) =>
    route.fulfill({ path: 'public/icon-192.png' }),
  );
  await openOwn(
    page,
    `<meta http-equiv="refresh" content="0; url=/"><link rel="stylesheet" href="missing.css">
      <script src="own.js"></script><svg><script>${script}</script></svg>
      <style>
        button { color: red } h1 { display: none }
        header { position: fixed; inset: -200px 0 auto; height: 250px; z-index: 9 }
      </style>
      <body onload="${script}"><header>页眉</header>
      <iframe srcdoc="<script src='/agreements/own.js'></script>"></iframe>
      <img src="bead.png" srcset="bead.png 2x" width="40"><img src="/none" onerror="${script}">
      <table><tr><td colspan="2">统计</td></tr><tr><td>名称</td><td>目的</td></tr></table>
      <p style="text-indent: 2em; width: 900px">${'更新日期'.repeat(20)}</p>
      <a href="javascript:${script}">链接</a><form action="/sent"><button>提交</button></form>`,
    'text/html; charset=utf-8',
  );
  const text = page.locator('[data-layer] body');
  const [whole, half] = await Promise.all(
    ['统计', '名称'].map(async (cell) => (await text.getByText(cell).boundingBox())!.width),
  );
  expect(whole).toBeGreaterThan(half * 1.5);
  await expect(text.getByRole('paragraph')).toHaveCSS('text-indent', '32px');
  await expect(text.locator('img').first()).toHaveJSProperty('naturalWidth', 192);
  expect((await text.getByRole('paragraph').boundingBox())!.width).toBeLessThan(360);

  await text.getByRole('link').tap();
  const opened = page.context().waitForEvent('page');
  await text.getByRole('button').tap();
  await (await opened).waitForURL('/sent?');
  await page.bringToFront();
  expect(await page.evaluate(() => document.title)).toBe('Marloque');
  await expect(page.getByRole('heading', { name: '用户协议' })).toBeVisible();
  await button(page, '返回').tap();
  await expect(text).toHaveCount(0);
  await expect(button(page, '用户协议')).toBeVisible();
});
