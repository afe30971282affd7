import { get, promisifyRequest } from 'idb-keyval';
import { showGlobalOverlay } from '../app/toast';
import { colorByCode } from '../palette/catalogue';
import { log } from '../platform/log';
import { claimOwnKey } from '../platform/ownKey';
import { pause } from '../platform/pause';
import { store } from '../platform/store';
import { hasBeads } from './canvas';
import { type Editor, useEditor } from './editor';

let restored: Promise<void> | undefined;

/**
 * Puts the picture of the last run back on the canvas, and keeps the picture from now on: the phone
 * may close the app at any moment.
 */
export function restoreDraft(): Promise<void> {
  // Where the browser stores nothing, one can still draw.
  restored ??= restore().catch((error) => log(`The picture is not kept: ${error}`));
  return restored;
}

/** Far more than any phone takes: a store that says nothing at all mustn't keep the canvas away. */
const PATIENCE_MS = 10_000;

async function findDraft() {
  const key = await claimOwnKey('draft');
  return { key, draft: await get(key, store) };
}

async function restore(): Promise<void> {
  const found = await Promise.race([findDraft(), pause(PATIENCE_MS)]);
  if (!found) throw new Error('没有回应');
  const { key, draft } = found;
  useEditor.setState(readDraft(draft));

  const parts = ['canvas', 'workName', 'savedCanvas'] as const;
  let kept = useEditor.getState();
  useEditor.subscribe((now) => {
    if (now.drawing || parts.every((part) => now[part] === kept[part])) return;
    kept = now;
    keepDraft(key, now);
  });
}

let warned = false;

async function keepDraft(key: string, { canvas, workName, savedCanvas }: Editor): Promise<void> {
  const { width, height, cells } = canvas;
  const codes = cells.map(({ code }) => code);
  const draft = { workName, width, height, codes, saved: canvas === savedCanvas };
  try {
    await store('readwrite', (values) => {
      if (hasBeads(canvas)) values.put(draft, key);
      else values.delete(key);
      // Left to itself, the browser first tells the page of the write, and forgets it if that closes.
      values.transaction.commit();
      return promisifyRequest(values.transaction);
    });
  } catch (error) {
    log(`The picture is not kept: ${error}`);
    if (!warned) showGlobalOverlay('存储空间不够了，关掉应用后这幅画会丢失哦～');
    warned = true;
  }
}

/** What another version has written is no draft. */
function readDraft(stored: unknown): Partial<Editor> {
  const { workName, width, height, codes, saved } = Object(stored);
  const sound =
    typeof workName === 'string' && Array.isArray(codes) && codes.length === width * height;
  if (!sound) return {};
  const canvas = { width, height, cells: codes.map(colorByCode) };
  return { workName, canvas, savedCanvas: saved ? canvas : undefined };
}
