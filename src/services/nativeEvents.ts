import { log } from '../platform/log';
import { usePreferences, writePreference } from '../platform/preferences';
import { attempt } from './attempt';

let adKitAnswered = (_ready: boolean) => {};

/** Called when the phone's side has got the ads ready, or can't. */
export function whenAdKitAnswers(handler: (ready: boolean) => void): void {
  adKitAnswered = handler;
}

/** Takes what the phone's side tells the app. */
export function handleNativeEvent(name: string, argument?: string): void {
  log(`${name}\n${name === 'getUmengKeyResult' ? '***' : argument}`);
  switch (name) {
    case 'getUmengKeyResult':
      if (argument !== undefined) writePreference('umengKey', argument);
      // The stored one stays for the next start.
      else usePreferences.setState({ umengKey: undefined });
      break;
    case 'advertLibSuccess':
      adKitAnswered(true);
      break;
    case 'advertLibError':
    case 'getAdvertListError':
      adKitAnswered(false);
      break;
    case 'getAdList':
      attempt('The ad list', async () =>
        (await import('./adList')).parseAdInfoResponse(argument ?? '[]'),
      );
      break;
    case 'getDensityResult':
      break;
    default:
      throw new Error(`${name} is not implemented`);
  }
}
