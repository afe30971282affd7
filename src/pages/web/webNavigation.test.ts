import { expect, test, vi } from 'vitest';
import { webNavigationPolicy } from './webNavigation';

test.each([
  ['/agreements/user.html', 'agreement'],
  ['/agreements/user.html#s3', 'agreement'],
  ['/agreements/whole.pdf', 'frame'],
  ['www.example.com/agreements/user.html', 'frame'],
  ['https://example.com/agreements/user.html', 'frame'],
  ['https://example.com/?to=baidu', 'frame'],
  ['weixin://wap/pay?prepayid=1', 'app'],
  ['weixin://dl/business', 'nowhere'],
  ['baiduboxapp://utils', 'app'],
  ['https://wx.tenpay.com/cgi-bin/pay?Referer=https%3A%2F%2Fexample.com', 'browser'],
  ['https://wx.tenpay.com/cgi-bin/pay?id=1', 'frame'],
  // Run by a frame, this would have the rights of the app.
  ['javascript:parent.localStorage.clear()', 'nowhere'],
  ['data:text/html,hello', 'nowhere'],
  ['http://', 'nowhere'],
])('%s opens in: %s', (address, place) => {
  vi.stubGlobal('location', new URL('http://localhost/'));
  expect(webNavigationPolicy(address)).toBe(place);
});
