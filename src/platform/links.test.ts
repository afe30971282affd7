import { expect, test, vi } from 'vitest';
import { openOutside } from './links';

test.each([
  ['https://beian.miit.gov.cn/', 'https://beian.miit.gov.cn/'],
  ['beian.miit.gov.cn', 'https://beian.miit.gov.cn/'],
  ['beads.example:8080/page?from=app', 'https://beads.example:8080/page?from=app'],
  ['/agreements/user.html', 'http://localhost/agreements/user.html'],
  ['', undefined],
  ['javascript:alert(1.5)', undefined],
  ['app.example.shop://buy', undefined],
])('"%s" opens %s outside the app', (address, page) => {
  vi.stubGlobal('location', new URL('http://localhost/'));
  const opened: string[] = [];
  vi.stubGlobal('window', { open: (url: URL) => opened.push(url.href) });
  openOutside(address);
  expect(opened).toEqual(page ? [page] : []);
});
