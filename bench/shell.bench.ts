import { store } from '../tests/app';
import type { Bench } from './main';
import { median } from './median';

/** Starts on a slow phone, by someone who has agreed before. */
export default async function shell({ url, browser, report }: Bench): Promise<void> {
  const times: number[] = [];
  let bytes = 0;
  for (let run = 0; run < 5; run++) {
    const page = await browser.newPage({ viewport: { width: 360, height: 800 } });
    const devtools = await page.context().newCDPSession(page);
    await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
    await store(page, { READ_AGGREMENT: true });
    await page.addInitScript(() => {
      const look = () => {
        // The frame after the one in which the tabs stand: now they are on the screen.
        if (document.querySelector('nav button'))
          requestAnimationFrame(() => performance.mark('usable'));
        else requestAnimationFrame(look);
      };
      look();
    });
    await page.goto(url);
    // Whoever asks the page meanwhile slows it down.
    await page.waitForTimeout(3000);
    const start = await page.evaluate(() => {
      const time = performance.getEntriesByName('usable')[0].startTime;
      const resources = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
      const before = resources.filter((each) => each.name.endsWith('.js') && each.startTime < time);
      return { time, bytes: before.reduce((sum, each) => sum + each.encodedBodySize, 0) };
    });
    times.push(start.time);
    bytes = start.bytes;
    await page.close();
  }
  report('script before the first tab (gzip)', bytes / 1000, 'KB');
  report('time until the first tab at a quarter of the speed', median(times), 'ms');
}
