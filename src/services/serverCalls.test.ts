/*
 * Answers requests with a fixed text and keeps the last URL, from which the tests read what
 * serverCalls has sent. The analytics key in the preferences decides which address fetchAppSet
 * uses.
 */
import { Hono } from 'hono';
import { beforeEach, expect, test, vi } from 'vitest';
import { openServer } from '../../tests/openServer';
import { usePreferences } from '../platform/preferences';
import { appModel } from './appModel';
import { decipherResponseText } from './cipher';
import { fetchAppSet, fetchWechatUser } from './serverCalls';
import { setting } from './settings';

let asked: URL;
const answering = (answer: string) =>
  openServer(
    new Hono().all('*', ({ req, text }) => {
      asked = new URL(req.url);
      return text(answer);
    }),
  );

beforeEach(() => {
  // The key is cleared before each test, so fetchAppSet starts out in the older way.
  vi.spyOn(console, 'log').mockImplementation(() => {});
  usePreferences.setState({ umengKey: undefined });
  appModel.deviceInfo = { brand: 'Bead, Inc', model: 'B1', release: '14' };
});

test('asks for the remote settings in the older way until the analytics key is known', async () => {
  // The 7 is no string, so that field comes back undefined while the other survives.
  await answering('{"data":{"F_BeianCode":"京ICP备1号","F_BeianUrl":7}}');
  expect(await fetchAppSet()).toEqual({ F_BeianCode: '京ICP备1号', F_BeianUrl: undefined });
  expect(asked.pathname).toBe('/Browser/AdApi/GetAppSet');
  const older = { IsAgree: -100, Brand: 'bead, inc' };
  expect(JSON.parse(asked.searchParams.get('stringEntity')!)).toMatchObject(older);

  usePreferences.setState({ umengKey: 'key' });
  await fetchAppSet();
  expect(asked.pathname).toBe('/Api/Appcomm/GetAppSet_v2');
  const signed = decipherResponseText(asked.searchParams.get('sig')!, setting('APP_KEY'));
  // Commas separate the signed fields, so the one in "Bead, Inc" arrives as a hyphen.
  expect(signed).toMatch(/^[\w.]+,Bead- Inc,B1,14,key,\d{10}$/);
});

// Empty, null, a list, HTML and JSON cut short: each yields undefined instead of throwing.
test.each(['', 'null', '[]', '<h1>', '{"data":'])('an answer of %j brings none', async (answer) => {
  await answering(answer);
  expect(await fetchAppSet()).toBeUndefined();
});

test.each(['', 'our-secret'])(
  'WeChat is asked with the secret that is set: "%s"',
  async (secret) => {
    vi.stubEnv('VITE_WECHAT_SECRET', secret);
    await answering('{}');
    await fetchWechatUser('a-code', AbortSignal.timeout(1000));
    // getAll tells a missing parameter, [], from an empty one, [''].
    expect(asked.searchParams.getAll('secret')).toEqual(secret ? [secret] : []);
  },
);
