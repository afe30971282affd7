import { expect, test } from '@playwright/test';
import { openModule } from '../bench/module';

type Store = typeof import('../src/works/store');

const dot = { width: 1, height: 1, cells: [{ code: 'A1', r: 250, g: 240, b: 200 }] };

test('two tabs saving at once make works of their own, and both lists follow', async ({
  context,
}) => {
  const path = 'src/works/store.ts';
  const tabs = [await openModule<Store>(context, path), await openModule<Store>(context, path)];
  await Promise.all(
    tabs.map(({ module }) =>
      module.evaluate(
        ({ saveWork }, dot) => Promise.all([saveWork(dot, '小猫'), saveWork(dot, '')]),
        dot,
      ),
    ),
  );
  const ids = ({ module }: (typeof tabs)[number]) =>
    module.evaluate(({ useWorks }) => useWorks.getState().works?.map(({ id }) => id) ?? []);
  for (const tab of tabs) await expect.poll(async () => new Set(await ids(tab)).size).toBe(4);

  const [oldest] = (await ids(tabs[0])).slice(-1);
  await tabs[0].module.evaluate(({ deleteWorkFile }, id) => deleteWorkFile(id), oldest);
  for (const tab of tabs) await expect.poll(() => ids(tab)).toHaveLength(3);
  expect(await ids(tabs[1])).not.toContain(oldest);
});

test('damaged and foreign files are passed over, and the newest work comes first', async ({
  context,
}) => {
  const { module } = await openModule<Store>(context, 'src/works/store.ts');
  const names = await module.evaluate(async ({ loadWorks, useWorks, writeWorkFile }) => {
    const work = (name: string, time: string) => ({
      id: `work_${name}`,
      name,
      width: 1,
      height: 1,
      colors: [['A1']],
      createdAt: time,
      updatedAt: time,
    });
    await writeWorkFile(work('10:00', '2025-03-27T10:00:00.000'));
    await writeWorkFile(work('10:05', '2025-03-27T10:05:00.000'));
    await writeWorkFile(work('10:01', '2025-03-27T10:01:00.000'));
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle('works');
    await folder.getDirectoryHandle('folder.json', { create: true });
    for (const name of ['cut.json', 'note.txt']) {
      const writer = await (await folder.getFileHandle(name, { create: true })).createWritable();
      await writer.write('{');
      await writer.close();
    }
    await loadWorks();
    return useWorks.getState().works?.map(({ name }) => name);
  });
  expect(names).toEqual(['10:05', '10:01', '10:00']);
});
