import { expect, type Page } from '@playwright/test';

/** Opens the app as someone who has used it before, on its first tab. */
export async function openApp(page: Page): Promise<void> {
  await page.addInitScript(() => localStorage.setItem('READ_AGGREMENT', 'true'));
  await page.goto('/');
  await expect(page.getByRole('button', { name: '创作', exact: true })).toBeVisible();
}

export async function openTab(page: Page, name: string): Promise<void> {
  await page.getByRole('navigation').getByRole('button', { name, exact: true }).tap();
}

type Touch = 'touchStart' | 'touchMove' | 'touchEnd';

/** Touches the screen as fingers do, with a point for each that is down. */
export async function touchScreen(page: Page) {
  const devtools = await page.context().newCDPSession(page);
  return async (type: Touch, ...points: { x: number; y: number }[]): Promise<void> => {
    const touchPoints = points.map((point, id) => ({ ...point, id }));
    await devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  };
}
