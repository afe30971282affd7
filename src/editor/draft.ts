import { colorByCode } from '../palette/catalogue';
import { log } from '../platform/log';
import { claimOwnEntry, type OwnEntry } from '../platform/ownEntry';
import { type BeadCanvas, countColors } from './canvas';
import { useEditor } from './editor';

const PAUSE_MS = 400;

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

async function restore(): Promise<void> {
  const entry = await claimOwnEntry('draft');
  const draft = parseDraft(entry.found);
  if (draft) useEditor.setState(draft);

  let timer = 0;
  const keep = () => {
    clearTimeout(timer);
    timer = 0;
    keepDraft(entry);
  };
  useEditor.subscribe((now, before) => {
    if (now.canvas === before.canvas && now.workName === before.workName) return;
    timer ||= window.setTimeout(keep, PAUSE_MS);
  });
  // The last moment that a phone tells of before it may close the app.
  document.addEventListener('visibilitychange', () => timer && keep());
  addEventListener('pagehide', () => timer && keep());
}

function keepDraft(entry: OwnEntry): void {
  const { canvas, workName } = useEditor.getState();
  const { width, height, cells } = canvas;
  const draft = { workName, width, height, codes: cells.map(({ code }) => code) };
  entry.write(countColors(canvas).size > 0 ? JSON.stringify(draft) : null);
}

/** What another version has written, or half of it, is no draft. */
function parseDraft(text: string | null): { workName: string; canvas: BeadCanvas } | undefined {
  try {
    const { workName, width, height, codes } = JSON.parse(text ?? '');
    const cells = codes.map(colorByCode);
    const sound = Number.isInteger(width) && width > 0 && cells.length === width * height;
    if (typeof workName !== 'string' || !sound) return undefined;
    return { workName, canvas: { width, height, cells } };
  } catch {
    return undefined;
  }
}
