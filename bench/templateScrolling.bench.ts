/*
 * Measures how evenly a phone-sized page draws while its template list scrolls. A callback in the
 * page notes the time of each frame, devtools make the gesture, and the gaps between frames give a
 * median and a share of late ones. The processor is slowed once the list stands, so loading isn't.
 */
import { store } from '../tests/app';
import type { Bench } from './main';
import { median } from './median';

/** Flings through the whole template library, with the processor slowed as on a cheap phone. */
export default async function templateScrolling({ url, browser, report }: Bench): Promise<void> {
  const page = await browser.newPage({
    viewport: { width: 360, height: 800 },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  await store(page, { READ_AGGREMENT: true });
  await page.goto(url);
  await page.getByRole('navigation').getByRole('button', { name: '模板' }).tap();
  await page.locator('li').first().waitFor();
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  // Nobody flings before having looked at the first ones.
  await page.waitForTimeout(2000);

  // A handle refers to the live array, which goes on growing during the gesture; jsonValue()
  // copies it afterwards.
  const frames = await page.evaluateHandle(() => {
    const times: number[] = [];
    const note = (time: number) => {
      times.push(time);
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
    return times;
  });
  await devtools.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 500,
    yDistance: -40_000,
    speed: 4000,
    gestureSourceType: 'mouse',
  });
  const times = await frames.jsonValue();
  const gaps = times.slice(1).map((time, at) => time - times[at]);
  // At 60 frames a second a gap is about 16.7 ms, so one above 20 has missed its turn.
  const late = gaps.filter((gap) => gap > 20).length / gaps.length;
  report(
    'frame while flinging through the templates at a quarter of the speed',
    median(gaps),
    'ms',
  );
  report('of these frames, late', late * 100, '%');
  await page.close();
}
