/*
 * Runs the module that keeps files in the browser's private storage against failures made on
 * purpose: a full disk, a folder that vanishes, and a browser killed at a bad moment. Most tests
 * load the module alone through openModule and call it inside the page, while one draws in the
 * whole app. Where the writer has to misbehave, its code is changed in the map that openModule
 * returns, before the write that should meet the change. The tests that kill a browser launch it
 * twice on one profile, so that the second launch finds what the first has left.
 */
import { expect, test } from '@playwright/test';
import { openApp, openTab } from './app';
import { openModule } from './module';
import { kill, makeProfile } from './profile';

/**
 * Only the type comes from here. The code itself is loaded into the browser by its path.
 */
type Files = typeof import('../src/platform/files');
const path = 'src/platform/files.ts';

/** Worker code for a browser whose messages can't carry its own errors. */
const sendNoErrors = `
  const { postMessage } = MessagePort.prototype;
  MessagePort.prototype.postMessage = function (data) {
    if (Object.values(data).some((value) => value instanceof Error)) throw new TypeError();
    postMessage.call(this, data);
  };`;

/** Worker code for a browser that comes no further than half of a file. */
const stopHalfway = `
  const { write } = FileSystemSyncAccessHandle.prototype;
  FileSystemSyncAccessHandle.prototype.write = function (bytes) {
    write.call(this, bytes.subarray(0, bytes.length / 2));
    this.flush();
    new BroadcastChannel('halfway').postMessage('');
    for (;;);
  };`;

/** Puts code in front of the worker that writes the files. */
function changeWriter(files: Map<string, unknown>, code: string): void {
  const writer = [...files.keys()].find((name) => name.includes('fileWriter'))!;
  // The added code stands in front, so the prototypes are already changed when the writer first
  // uses them.
  files.set(writer, `${code}${files.get(writer)}`);
}

test('a full disk leaves the old file as it was', async ({ browser }) => {
  const { page, module, files } = await openModule<Files>(browser, path);
  changeWriter(files, sendNoErrors);
  await module.evaluate(({ writeFile }) => writeFile('works', 'a.json', 'old'));
  const devtools = await page.context().newCDPSession(page);
  // The limit comes after the first write, so that 'old' still fits. The next text has 1,000,000
  // letters, ten times the bytes that are allowed then.
  await devtools.send('Storage.overrideQuotaForOrigin', {
    origin: 'https://module.test',
    quotaSize: 100_000,
  });
  const result = await module.evaluate(async ({ listFiles, writeFile }) => {
    const failure = await writeFile('works', 'a.json', 'x'.repeat(1_000_000)).catch(String);
    // The list is taken after the failure, so a second entry left behind by the broken write would
    // raise the count above 1.
    const files = await listFiles('works');
    return [failure, files.length, await files[0].read()];
  });
  expect(result).toEqual(['Error: 存储空间不够了，请删掉一些作品', 1, 'old']);
});

test('a folder that was cleared while the app is open is made anew', async ({ browser }) => {
  const { module } = await openModule<Files>(browser, path);
  const names = await module.evaluate(async ({ listFiles, writeFile, deleteFile }) => {
    await writeFile('works', 'a.json', 'one');
    const root = await navigator.storage.getDirectory();
    // The folder goes away behind the module's back. Listing, deleting and writing then each have
    // to cope: the list is empty, the deletion doesn't reject, and the write makes the folder
    // again.
    await root.removeEntry('works', { recursive: true });
    const cleared = await listFiles('works');
    await deleteFile('works', 'a.json');
    await writeFile('works', 'b.json', 'two');
    return [...cleared, ...(await listFiles('works'))].map(({ name }) => name);
  });
  expect(names).toEqual(['b.json']);
});

test('a browser killed while someone draws keeps the picture', async ({ baseURL }) => {
  test.slow();
  const { launch, remove } = await makeProfile(baseURL);
  const killed = await launch();
  const page = await killed.newPage();
  await openApp(page);
  await openTab(page, '创作');
  await page.getByRole('img', { name: '画布' }).tap();
  await page.waitForTimeout(500);
  await kill(killed);

  const restarted = await launch();
  const again = await restarted.newPage();
  await openApp(again);
  await openTab(again, '创作');
  await again.getByRole('button', { name: '清单' }).tap();
  await expect(again.getByRole('listitem')).toHaveText(/^色号 H7/);
  await restarted.close();
  await remove();
});

test('a browser killed while it writes leaves the file as it was', async () => {
  test.slow();
  const { launch, remove } = await makeProfile();
  const killed = await launch();
  const { page, module, files } = await openModule<Files>(killed, path);
  await module.evaluate(async ({ writeFile }) => {
    await writeFile('works', 'a.json', 'first');
    await writeFile('works', 'a.json', 'second');
  });
  changeWriter(files, stopHalfway);
  // The listener is set up before the write begins, because a BroadcastChannel doesn't keep
  // messages for those who come later.
  const halfway = page.evaluate(
    () =>
      new Promise<void>((resolve) => {
        new BroadcastChannel('halfway').onmessage = () => resolve();
      }),
  );
  // This can't be awaited, as the changed worker never leaves its loop. The empty catch takes the
  // rejection that comes when the browser is killed.
  module.evaluate(({ writeFile }) => writeFile('works', 'a.json', 'third')).catch(() => {});
  await halfway;
  await kill(killed);

  const restarted = await launch();
  const { module: again } = await openModule<Files>(restarted, path);
  const texts = await again.evaluate(async ({ listFiles }) =>
    Promise.all((await listFiles('works')).map(({ read }) => read())),
  );
  // 'first' would mean that a finished write was lost, and a piece of 'third' that an unfinished
  // one had reached the file.
  expect(texts).toEqual(['second']);
  await restarted.close();
  await remove();
});
