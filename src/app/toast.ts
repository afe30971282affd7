import { create } from 'zustand';
import { log } from '../platform/log';

interface Toast {
  readonly id: number;
  readonly text: string;
  /** The bead features speak in pink near the bottom, the services in grey in the middle. */
  readonly look: 'bead' | 'service';
  /** It asks the user to do something: whoever goes on has read it. */
  readonly asks: boolean;
}

export const useToast = create<{ toast: Toast | undefined }>(() => ({ toast: undefined }));

const SHOWN_MS = 2300;
let lastId = 0;
let timer = 0;

function show(text: string, look: Toast['look'], asks = false): void {
  clearTimeout(timer);
  useToast.setState({ toast: { id: ++lastId, text, look, asks } });
  timer = window.setTimeout(endToast, SHOWN_MS);
}

/** What must be read, until it has stood its time. */
let notice: string | undefined;

export function endToast(): void {
  if (useToast.getState().toast?.text === notice) notice = undefined;
  clearToast();
  if (notice) showGlobalOverlay(notice);
}

/** For whoever does what a toast asks for: it may lie on the very button that comes next. */
export function endRequest(): void {
  if (useToast.getState().toast?.asks) endToast();
}

/** Waits until the toast that is shown has had its time, and comes again when it is cut short. */
export function showNotice(text: string): void {
  notice = text;
  if (!useToast.getState().toast) showGlobalOverlay(text);
}

/** A sheet or dialog that opens needs the place where the last toast may still lie. */
export const clearToast = (): void => useToast.setState({ toast: undefined });

/** The toast of the bead features. A new one takes the place of the last at once. */
export const showGlobalOverlay = (text: string, asks?: boolean): void => show(text, 'bead', asks);

/** Says what has failed, and why. The browser's own words are English: they go to the log. */
export function showFailure(what: string, error: unknown): void {
  log(error);
  const reason = error instanceof Error ? error.message : `${error}`;
  const isOurs = /\p{Script=Han}/u.test(reason);
  showGlobalOverlay(`${what}～ ${isOurs ? reason : '请重新打开应用再试'}`);
}

/** The toast of account and services. */
export const showToast = (text: string, asks?: boolean): void => show(text, 'service', asks);
