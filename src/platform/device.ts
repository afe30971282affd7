import { version } from '../../package.json';

/** What the phone would tell about the installed app. */
export const packageInfo = {
  appName: 'Marloque',
  packageName: 'app.marloque',
  version,
  buildNumber: version.replaceAll('.', ''),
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
