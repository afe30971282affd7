import { parseAddress } from '../../platform/links';
import { setting } from '../../services/settings';

/** Links into other apps: payment, log-in and a few more. */
const appLinks = [
  'weixin://wap/pay?',
  'wtloginmqq://ptlogin/qlogin',
  'alipays://platformapi/startApp',
  'jsmcc://',
  'baidu',
  'dianping',
];

/**
 * Where an address opens: as a part of the app when it is one of our own agreements, in the frame of
 * the page, in another app of the phone, in its browser, or nowhere.
 */
export function webNavigationPolicy(
  address: string,
): 'agreement' | 'frame' | 'app' | 'browser' | 'nowhere' {
  const url = parseAddress(address);
  if (!url) return 'nowhere';
  if (appLinks.some((start) => url.href.startsWith(start))) return 'app';
  if (!/^https?:$/.test(url.protocol)) return 'nowhere';
  const isFile = /\.(?!html?$)\w+$/i.test(url.pathname);
  if (url.href.startsWith(`${location.origin}/agreements/`) && !isFile) return 'agreement';
  // The payment page may want to know from which shop the user comes, which a frame can't tell it.
  const wantsReferer =
    url.href.startsWith(setting('PAYMENT_PAGE')) && url.href.includes('Referer=');
  return wantsReferer ? 'browser' : 'frame';
}
