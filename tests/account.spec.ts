import { expect, type Page, test } from '@playwright/test';
import { openApp } from './app';

/** Opens the app and yields the number in the first log line that matches. */
async function openAndRead(page: Page, line: RegExp): Promise<string> {
  const logged = page.waitForEvent('console', (message) => line.test(message.text()));
  await openApp(page);
  return line.exec((await logged).text())![1];
}

const storedUser = (page: Page) => openAndRead(page, /^_userInfo (.*)/);
const newUser = (page: Page) => openAndRead(page, /^UserInfoDbProvider插入数据.*"id":(\d+)/);

test('a guest is the same one after a restart and in a second tab', async ({ page, context }) => {
  const guest = await newUser(page);
  expect(await storedUser(page)).toBe(guest);
  const tabs = [page, await context.newPage()];
  expect(await Promise.all(tabs.map(storedUser))).toEqual([guest, guest]);
});

test('a damaged database starts anew', async ({ page }) => {
  const guest = await newUser(page);
  await page.evaluate(async () => {
    const damage = async (folder: FileSystemDirectoryHandle) => {
      for await (const entry of folder.values()) {
        if (entry instanceof FileSystemDirectoryHandle) {
          await damage(entry);
        } else if (entry instanceof FileSystemFileHandle) {
          const file = await entry.createWritable({ keepExistingData: true });
          // What comes before belongs to the pool of files.
          await file.write({ type: 'write', position: 4096, data: 'x'.repeat(5000) });
          await file.close();
        }
      }
    };
    const files = await navigator.storage.getDirectory();
    await navigator.locks.request('database.db', () => damage(files));
  });
  const next = await newUser(page);
  expect(next).not.toBe(guest);
  expect(await storedUser(page)).toBe(next);
});

test('a clearing that was cut short is finished at the next start', async ({ page }) => {
  await newUser(page);
  const files = () =>
    page.evaluate(async () => {
      const names: string[] = [];
      for await (const name of (await navigator.storage.getDirectory()).keys()) names.push(name);
      return names;
    });
  expect(await files()).not.toEqual([]);
  await page.evaluate(() => localStorage.setItem('clearing', 'true'));
  await page.reload();
  await expect(page.getByRole('dialog', { name: '服务协议和隐私政策' })).toBeVisible();
  expect(await files()).toEqual([]);
  expect(await page.evaluate(() => Object.keys(localStorage))).toEqual([]);
});
