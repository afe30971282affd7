import { isSide } from '../components/beadImage';
import type { BeadCanvas } from '../editor/canvas';
import { colorByCode } from '../palette/catalogue';

/** A saved picture, just as its file holds it. It is never changed after it was made. */
export interface WorkRecord {
  /** "work_" and the milliseconds of its creation. */
  readonly id: string;
  readonly name: string;
  readonly width: number;
  readonly height: number;
  /** Rows of colour codes from the top; "empty" is a cell without a bead. */
  readonly colors: readonly (readonly string[])[];
  /** Dates as ISO 8601 texts, on the local clock unless they name a zone. */
  readonly createdAt: string;
  readonly updatedAt: string;
}

export function toWorkRecord(canvas: BeadCanvas, name: string, now: Date): WorkRecord {
  const { width, height, cells } = canvas;
  const codes = cells.map(({ code }) => code);
  // `toISOString` speaks UTC, so the clock is set forward by the zone before.
  const local = new Date(now.getTime() - now.getTimezoneOffset() * 60_000);
  const createdAt = local.toISOString().slice(0, -1);
  return {
    id: `work_${now.getTime()}`,
    name: name || `${width}x${height} 作品`,
    width,
    height,
    colors: Array.from({ length: height }, (_, y) => codes.slice(y * width, (y + 1) * width)),
    createdAt,
    updatedAt: createdAt,
  };
}

const dateTime =
  /^(?:\d{4}|[+-]\d{6})-\d\d-\d\dT\d\d:\d\d(?::\d\d(?:\.(\d+))?)?(?:Z|[+-]\d\d:\d\d)?$/;

/** Microseconds since 1970 of a record's date. Fails on a text that is none. */
export function timeOf(text: string): number {
  const milliseconds = Date.parse(text);
  const parts = dateTime.exec(text);
  if (!parts || Number.isNaN(milliseconds)) throw new Error(`not a date: ${text}`);
  return milliseconds * 1000 + Number((parts[1] ?? '').slice(3, 6).padEnd(3, '0'));
}

/** Reads the text of a work's file, and fails on any that this app wouldn't have written. */
export function readWorkRecord(text: string): WorkRecord {
  const { id, name, width, height, colors, createdAt, updatedAt } = JSON.parse(text);
  const sound =
    isText(id) &&
    isText(name) &&
    isSide(width) &&
    isSide(height) &&
    // 40.0 is no integer, though it reads as one.
    !/"(width|height)"\s*:\s*\d+[.eE]/.test(text) &&
    Array.isArray(colors) &&
    colors.every((row) => Array.isArray(row) && row.every(isText)) &&
    isText(createdAt) &&
    isText(updatedAt);
  if (!sound) throw new Error('not a work');
  timeOf(createdAt);
  timeOf(updatedAt);
  // Beside a Chinese name, a browser keeps each of the 6,400 codes as a text of its own.
  const shared = colors.map((row: string[]) => row.map((code) => colorByCode(code).code));
  return { id, name, width, height, colors: shared, createdAt, updatedAt };
}

const isText = (value: unknown) => typeof value === 'string';
