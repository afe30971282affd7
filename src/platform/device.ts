import { version } from '../../package.json';

/** What the phone would tell about the installed app. */
export const packageInfo = {
  appName: 'Marloque',
  packageName: 'app.marloque',
  version,
  /** Grows with every version: a phone refuses an update whose number doesn't. */
  buildNumber: `${version.split('.').reduce((number, part) => 1000 * number + Number(part), 0)}`,
};

export interface DeviceInfo {
  readonly brand: string;
  readonly model: string;
  readonly release: string;
}

/** What the browser tells everyone: Apple's devices by name, Android ones often as "K". */
export function readDeviceInfo(): DeviceInfo {
  const [, release, model] = /Android ([\d.]+); ([^);]+)/.exec(navigator.userAgent) ?? [];
  if (model) return { brand: '', model, release };
  const [apple] = /iPhone|iPad|Macintosh/.exec(navigator.userAgent) ?? [];
  return apple
    ? { brand: 'Apple', model: apple, release: '' }
    : { brand: '', model: '', release: '' };
}

export const hasTouchScreen = (): boolean => navigator.maxTouchPoints > 0;

/** In whatever browser. iPads call themselves Macs, which have no touch screen. */
export const isIPhoneOrIPad = (): boolean =>
  hasTouchScreen() && /iPhone|iPad|Macintosh/.test(navigator.userAgent);

/** Safari itself, not another browser or app that shows pages by it. */
export const isSafari = (): boolean =>
  /(iPhone|iPad|Macintosh).* Gecko\) Version\/\S+ (Mobile\/\S+ )?Safari\/\S+$/.test(
    navigator.userAgent,
  );

/**
 * Safari, and every browser on iPhones and iPads, deletes all that a page has stored after a week
 * without a visit, unless the page was put on the home screen, or into the Dock of a Mac.
 */
export const isForgetful = (): boolean =>
  (isSafari() || isIPhoneOrIPad()) && !matchMedia('(display-mode: standalone)').matches;
