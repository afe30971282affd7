// The build runs this, too, and ends only when nothing is left open, such as a channel to other tabs.
import { appModel } from './appModel';

/**
 * Everything that depends on where and for whom the app is built. From outside, `VITE_` and a name
 * replaces a value while building (`VITE_QQ_APP_ID=…`), and `VITE_QQ_APP_ID_SAMSUNG=…` does so for
 * one channel only. `VITE_CHANNEL=samsung` builds for that channel. Addresses without a host are on
 * the app's own server.
 */
const settings = {
  TOOL_SERVER: '/',
  BROWSER_API: '/',
  /** Exchanges WeChat's log-in codes. */
  WECHAT_API: '/',

  // The server must know the same three, each 16 characters long.
  REQUEST_KEY: 'bead-request-key',
  AD_LIST_KEY: 'bead-ad-list-key',
  APP_KEY: 'bead-the-app-key',

  USER_AGREEMENT: '/agreements/user.html',
  PRIVACY_POLICY: '/agreements/privacy.html',
  COLLECTION_LIST: '/agreements/collection.html',
  SHARING_LIST: '/agreements/sharing.html',
  /** Where a filing number can be looked up when the server names no page for it. */
  FILING_SITE: 'https://beian.miit.gov.cn/',
  /** WeChat's payment page, which wants to know from which shop the user comes. */
  PAYMENT_PAGE: 'https://wx.tenpay.com',

  ANALYTICS_APP_KEY: '000000000000000000000000',
  QQ_APP_ID: 'simulated-qq',
  WECHAT_APP_ID: 'simulated-wechat',
  /** Whoever has the app can read it. Without it, the server at `WECHAT_API` has to add its own. */
  WECHAT_SECRET: '',
  WECHAT_UNIVERSAL_LINK: '/wechat/',
  TEST_MOBILE: '13000000000',

  /** "on" shows plainly labelled placeholders wherever an ad would stand. */
  ADS: '',
  SPLASH_AD_LOCATION: 'open',
};

export type SettingName = keyof typeof settings;

/** What replaces a setting from outside: the value for the channel, else the one for all. */
const namesOutside = (name: string, channel: string) => [
  `VITE_${name}_${channel.toUpperCase()}`,
  `VITE_${name}`,
];

/** All names from outside that an app for this channel reads. */
export const allNamesOutside = (channel = ''): string[] => [
  'VITE_CHANNEL',
  ...Object.keys(settings).flatMap((name) => namesOutside(name, channel)),
];

/** Those of them that the app enciphers with. */
export const cipherKeysOutside = (channel = ''): string[] =>
  ['REQUEST_KEY', 'AD_LIST_KEY', 'APP_KEY'].flatMap((name) => namesOutside(name, channel));

/** The value for the channel through which this app was distributed, or for another one. */
export function setting(name: SettingName, channel = appModel.channel): string {
  const fromOutside: Record<string, string | undefined> = import.meta.env;
  const [forChannel, forAll] = namesOutside(name, channel);
  return fromOutside[forChannel] ?? fromOutside[forAll] ?? settings[name];
}

/** The values for all channels. */
export function settingsOfAllChannels(name: SettingName): string[] {
  const fromOutside = Object.entries<string>(import.meta.env)
    .filter(([key]) => key.startsWith(`VITE_${name}`))
    .map(([, value]) => value);
  return [...fromOutside, settings[name]];
}

/** A page that was opened over https can't reach servers over http. */
export function serverAddress(server: SettingName, path: string): URL {
  const address = new URL(setting(server).replace(/\/*$/, path), location.href);
  if (location.protocol === 'https:') address.protocol = 'https:';
  return address;
}
