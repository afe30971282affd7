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
 * Where an address opens: in the frame of the page, in another app of the phone, in its browser, or
 * nowhere.
 */
export function webNavigationPolicy(
  address: string,
  base: string,
): 'frame' | 'app' | 'browser' | 'nowhere' {
  if (URL.canParse(address) && appLinks.some((start) => address.startsWith(start))) return 'app';
  if (!URL.canParse(address, base)) return 'nowhere';
  const { protocol, href } = new URL(address, base);
  if (protocol !== 'http:' && protocol !== 'https:') return 'nowhere';
  // The payment page may want to know from which shop the user comes, which a frame can't tell it.
  const wantsReferer = href.startsWith(setting('PAYMENT_PAGE')) && href.includes('Referer=');
  return wantsReferer ? 'browser' : 'frame';
}
