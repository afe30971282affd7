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
