import type { Page } from '@playwright/test';
import { store } from '../tests/app';
import { openModule } from '../tests/module';
import type { Bench } from './main';

const WORKS = 500;

export default async function benchWorks(bench: Bench) {
  await benchReading(bench);
  await benchPage(bench);
}

async function benchReading({ browser, report }: Bench) {
  const { page, module } = await openModule<typeof import('../src/works/store')>(
    browser,
    'src/works/store.ts',
  );
  await saveWorks(page);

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

async function benchPage({ url, browser, report }: Bench) {
  const page = await browser.newPage({ viewport: { width: 360, height: 800 } });
  await store(page, { READ_AGGREMENT: true });
  await page.goto(url);
  await saveWorks(page);
  await page.reload();
  await page.getByRole('figure').first().waitFor();
  // The scripts of the other pages come once the first tab stands.
  await page.waitForTimeout(2000);
  const seen = await page
    .getByRole('button', { name: '查看全部' })
    .evaluate(async (button: HTMLElement) => {
      const start = performance.now();
      button.click();
      while (!document.querySelector('li canvas')) await new Promise(requestAnimationFrame);
      return performance.now() - start;
    });
  report(`Works list, from the tap until ${WORKS} works are seen`, seen, 'ms');
  await page.close();
}

function saveWorks(page: Page): Promise<void> {
  return page.evaluate(async (count) => {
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
}
