import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { type BrowserContext, chromium } from '@playwright/test';

/** A browser's profile on disk, to start it anew with what an earlier run has left. */
export async function makeProfile(baseURL?: string) {
  const profile = await mkdtemp(`${tmpdir()}/profile-`);
  return {
    launch: () => chromium.launchPersistentContext(profile, { baseURL, hasTouch: true }),
    // Windows frees the files of a killed browser a moment later.
    remove: () => rm(profile, { recursive: true, maxRetries: 10 }),
  };
}

/** Ends the browser as a phone does that needs its memory: without a word. */
export async function kill(context: BrowserContext): Promise<void> {
  const devtools = await context.browser()!.newBrowserCDPSession();
  const { processInfo } = await devtools.send('SystemInfo.getProcessInfo');
  process.kill(processInfo.find(({ type }) => type === 'browser')!.id, 'SIGKILL');
  await context.close().catch(() => {});
}
