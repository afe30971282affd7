/*
 * Launches one Chromium, runs the benches whose path contains the filter in it, one after another,
 * and prints each figure they report as a line.
 */
import { type Browser, chromium } from '@playwright/test';
import { findChromium } from '../scripts/setup.mjs';

export interface Bench {
  url: string;
  browser: Browser;
  report(name: string, value: number, unit: string): void;
}

/** Each file of this folder that ends in .bench.ts measures one room and reports its figures. */
const files = import.meta.glob<(bench: Bench) => Promise<void>>('./*.bench.ts', {
  import: 'default',
  eager: true,
});

export async function runBenches(filter: string): Promise<void> {
  const url = `http://localhost:${process.env.PORT}`;
  const browser = await chromium.launch({ executablePath: findChromium() });
  // Number() turns the exponent of toPrecision back into plain digits: 1234.5 becomes "1.23e+3"
  // and prints as 1230.
  const report = (name: string, value: number, unit: string) =>
    console.log(`${name}: ${Number(value.toPrecision(3))} ${unit}`);
  for (const [name, run] of Object.entries(files)) {
    if (name.includes(filter)) await run({ url, browser, report });
  }
  await browser.close();
}
