import type { Bench } from './main';
import { openModule } from './module';

const WORKS = 500;

export default async function benchWorks({ browser, report }: Bench) {
  const { page, module } = await openModule<typeof import('../src/works/store')>(
    browser,
    'src/works/store.ts',
  );
  await page.evaluate(async (count) => {
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle('works', { create: true });
    for (let i = 0; i < count; i++) {
      const id = `work_${1_700_000_000_000 + i}`;
      const size = i % 5 === 0 ? 80 : 40;
      const colors = Array.from({ length: size }, (_, y) =>
        Array.from({ length: size }, (_, x) => `A${((x * y) % 26) + 1}`),
      );
      const time = new Date(1_700_000_000_000 + i).toISOString().slice(0, -1);
      const work = { id, name: id, width: size, height: size, colors };
      const file = await folder.getFileHandle(`${id}.json`, { create: true });
      const writer = await file.createWritable();
      await writer.write(JSON.stringify({ ...work, createdAt: time, updatedAt: time }));
      await writer.close();
    }
  }, WORKS);

  const [firstShown, all, again] = await module.evaluate(async ({ loadWorks, useWorks }) => {
    const start = performance.now();
    let firstShown = 0;
    useWorks.subscribe(() => {
      firstShown ||= performance.now() - start;
    });
    await loadWorks();
    const all = performance.now() - start;
    await loadWorks();
    return [firstShown, all, performance.now() - start - all];
  });
  report(`Works list, first screen of ${WORKS} works`, firstShown, 'ms');
  report(`Works list, all ${WORKS} works read`, all, 'ms');
  report(`Works list, brought up to date after a change`, again, 'ms');
  await page.close();
}
