import { store } from '../tests/app';
import type { Bench } from './main';

/** A start on a slow phone, by someone who has agreed before. */
export default async function shell({ url, browser, report }: Bench): Promise<void> {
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
  await page.waitForFunction(() => performance.getEntriesByName('usable').length > 0);
  const { time, bytes } = await page.evaluate(() => {
    const time = performance.getEntriesByName('usable')[0].startTime;
    const resources = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const scripts = resources.filter((each) => each.name.endsWith('.js') && each.startTime < time);
    return { time, bytes: scripts.reduce((sum, each) => sum + each.encodedBodySize, 0) };
  });
  report('script before the first tab (gzip)', bytes / 1000, 'KB');
  report('time until the first tab at a quarter of the speed', time, 'ms');
  await page.close();
}
