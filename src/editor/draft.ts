import { entries, get } from 'idb-keyval';
import { keep } from '../app/keep';
import { loadOnce } from '../app/loadOnce';
import { isSide } from '../components/beadImage';
import { colorByCode, emptyColor } from '../palette/catalogue';
import { claimNewKey, claimOwnKey } from '../platform/ownKey';
import { pause } from '../platform/pause';
import { put, store } from '../platform/store';
import { hasBeads } from './canvas';
import { type Editor, useEditor } from './editor';

const KIND = 'draft';

/** A store that is slower than this doesn't keep anybody from drawing. */
const PATIENCE_MS = 2000;

/**
 * Puts the picture of the last run back on the canvas, and keeps the picture from now on: the phone
 * may close the app at any moment.
 */
export const restoreDraft = loadOnce(restore);

async function restore(): Promise<void> {
  const before = useEditor.getState();
  let kept = before;

  const findKey = async () => {
    const key = await claimOwnKey(KIND, await listDrafts());
    const draft = readDraft(await get(key, store));
    if (!draft) return key;
    // Whoever didn't wait has begun another picture, and the old one stays where it is.
    if (kept !== before || useEditor.getState().drawing) return claimNewKey(KIND);
    kept = { ...before, ...draft };
    useEditor.setState(draft);
    return key;
  };
  const found = findKey();

  useEditor.subscribe((now) => {
    if (now.drawing || (now.canvas === kept.canvas && now.workName === kept.workName)) return;
    kept = now;
    keep(found.then((key) => storeDraft(key, now)));
  });
  // Where the browser stores nothing, one can still draw.
  await Promise.race([found.catch(() => {}), pause(PATIENCE_MS)]);
}

function storeDraft(key: string, { canvas, workName }: Editor): Promise<unknown> {
  const { width, height, cells } = canvas;
  const codes = cells.map(({ code }) => code);
  const draft = { workName, width, height, codes, changed: Date.now() };
  return put(key, hasBeads(canvas) ? draft : undefined);
}

/** The keys of all pictures that can be read, the last changed first. */
async function listDrafts(): Promise<string[]> {
  const drafts = (await entries<string, unknown>(store)).filter(
    ([key, value]) => key.startsWith(`${KIND}/`) && readDraft(value),
  );
  // Earlier versions told only, in the key, when a picture was begun.
  const timeOf = ([key, value]: [string, unknown]) =>
    Number(Object(value).changed) || Number.parseInt(key.slice(KIND.length + 1), 10);
  return drafts.sort((one, other) => timeOf(other) - timeOf(one)).map(([key]) => key);
}

/** What another version or an accident has left may be no picture, or one with damaged cells. */
function readDraft(stored: unknown): Partial<Editor> | undefined {
  const { workName, width, height, codes } = Object(stored);
  const sound =
    isSide(width) && isSide(height) && Array.isArray(codes) && codes.length === width * height;
  if (!sound) return undefined;
  const cells = Array.from(codes, (code) => (isText(code) ? colorByCode(code) : emptyColor));
  return { canvas: { width, height, cells }, workName: isText(workName) ? workName : '' };
}

const isText = (value: unknown) => typeof value === 'string';
