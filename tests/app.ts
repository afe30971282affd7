import { expect, type Locator, type Page } from '@playwright/test';

/** Puts values into the app's store, each time before the app starts on this page. */
export async function store(page: Page, values: Record<string, unknown>): Promise<void> {
  await page.addInitScript((values) => {
    if (window !== top || origin === 'null') return;
    const opening = indexedDB.open('marloque');
    opening.onupgradeneeded = () => opening.result.createObjectStore('values');
    opening.onsuccess = () => {
      const table = opening.result.transaction('values', 'readwrite').objectStore('values');
      for (const [key, value] of Object.entries(values)) table.put(value, key);
      opening.result.close();
    };
  }, values);
}

/** Opens the app as someone who has used it before, on its first tab. */
export async function openApp(page: Page): Promise<void> {
  await store(page, { READ_AGGREMENT: true });
  await page.goto('/');
  await expect(page.getByRole('button', { name: '创作', exact: true })).toBeVisible();
}

/** Changes a script on its way to the browser. With an empty `from`, `to` comes in front of it. */
export const rewrite = (page: Page, scripts: string, from: RegExp | string, to: string) =>
  page.route(scripts, async (route) => {
    const response = await route.fetch();
    const script = await response.text();
    await route.fulfill({ response, body: script.replace(from, to) });
  });

/** Waits until the browser has stored the app for use without a network. */
export const waitForOfflineCopy = (page: Page) =>
  page.evaluate(async () => {
    const { active } = await navigator.serviceWorker.ready;
    while (active?.state !== 'activated') await new Promise((resolve) => setTimeout(resolve, 50));
  });

export async function openTab(page: Page, name: string): Promise<void> {
  await page.getByRole('navigation').getByRole('button', { name, exact: true }).tap();
}

/** Waits until the next tap can't be the second of a double tap, on what has lain there before. */
export const restFinger = (page: Page) => page.waitForTimeout(500);

/** Where something is once it rests. */
export async function boxOf(target: Locator) {
  await target.tap({ trial: true });
  return (await target.boundingBox())!;
}

/** The lines that texts take on the screen. */
export const linesOf = (texts: Locator) =>
  texts.evaluateAll((boxes) =>
    boxes.flatMap((box) => {
      const lines = new Map<number, string>();
      const parts = document.createTreeWalker(box, NodeFilter.SHOW_TEXT);
      const place = document.createRange();
      for (let part = parts.nextNode(); part; part = parts.nextNode()) {
        for (let at = 0; at < part.nodeValue!.length; at++) {
          place.setStart(part, at);
          place.setEnd(part, at + 1);
          const { width, top } = place.getBoundingClientRect();
          if (width > 0) lines.set(top, (lines.get(top) ?? '') + place);
        }
      }
      return [...lines.values()];
    }),
  );

/** Presses the back key, once the browser's history has followed what was opened and closed. */
export async function goBack(page: Page): Promise<void> {
  const hasFollowed = () =>
    page.evaluate(() => {
      const layers = document.querySelectorAll('[data-layer]:not([data-closing])');
      return layers.length === 1 + (history.state?.depth ?? 0);
    });
  await expect.poll(hasFollowed, { intervals: [20] }).toBe(true);
  await page.goBack();
}

/** Reloads the page right after the next tap. So busy, it hears no more of what it stores. */
export async function reloadAfter(page: Page, tap: () => Promise<unknown>): Promise<void> {
  await page.evaluate(() => {
    const closeBusily = () => {
      location.reload();
      for (const end = performance.now() + 400; performance.now() < end; );
    };
    for (const type of ['pointerup', 'click']) {
      addEventListener(type, ({ target }) => {
        // Only a click presses a button.
        const isButton = (target as Element).closest('button');
        if (type === 'click' || !isButton) setTimeout(closeBusily);
      });
    }
  });
  const reloaded = page.waitForEvent('load');
  await tap();
  await reloaded;
}

type Touch = 'touchStart' | 'touchMove' | 'touchEnd';

/** Touches the screen as fingers do, with a point for each that is down, or for each to lift. */
export async function touchScreen(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  return async (type: Touch, ...points: { x: number; y: number; id?: number }[]): Promise<void> => {
    const touchPoints = points.map((point, id) => ({ id, ...point }));
    await devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  };
}

/** A picture of beads as it is on the screen: # for a cell with a bead, . for one without. */
export const picture = (place: Locator) =>
  place.locator('canvas').evaluate((canvas: HTMLCanvasElement) => {
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height);
    const rows = Array.from({ length: canvas.height }, (_, y) =>
      Array.from({ length: canvas.width }, (_, x) =>
        data[4 * (y * canvas.width + x) + 3] ? '#' : '.',
      ).join(''),
    );
    return rows.join('\n');
  });

export const canvasOf = (page: Page) => page.getByRole('img', { name: '画布' });

/** Sets one bead on a canvas of 10 × 10. */
export async function setBead(page: Page, x: number, y: number): Promise<void> {
  const { width, height } = (await canvasOf(page).boundingBox())!;
  const position = { x: ((x + 0.5) * width) / 10, y: ((y + 0.5) * height) / 10 };
  await canvasOf(page).tap({ position });
}
