import { type Browser, chromium } from '@playwright/test';
import { serveApp } from '../server/main';

export interface Bench {
  url: string;
  browser: Browser;
  report(name: string, value: number, unit: string): void;
}

/** Each file of this folder that ends in .bench.ts measures one room and reports its figures. */
const files = import.meta.glob<{ default(bench: Bench): Promise<void> }>('./*.bench.ts');

export async function runBenches(filter: string): Promise<void> {
  const port = Number(process.env.PORT ?? 4275);
  await serveApp(port);
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });
  const report = (name: string, value: number, unit: string) =>
    console.log(`${name}: ${Number(value.toPrecision(3))} ${unit}`);
  for (const [name, load] of Object.entries(files)) {
    if (!name.includes(filter)) continue;
    const { default: run } = await load();
    await run({ url: `http://localhost:${port}`, browser, report });
  }
  await browser.close();
}
