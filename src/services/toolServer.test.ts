import { Hono } from 'hono';
import { beforeEach, expect, test, vi } from 'vitest';
import { closeServer, openServer } from '../../tests/openServer';
import { useToast } from '../app/toast';
import { encipher } from './cipher';
import { serverAddress, setting } from './settings';
import {
  callToolServer,
  HttpAuthException,
  HttpRequestException,
  HttpUnprocessableException,
  TransportException,
  whenLoginExpires,
} from './toolServer';

const path = '/commonconfig/common/appStart';
const secret = encipher('{"token":"s3cret"}', setting('REQUEST_KEY'));

const answering = (answer: object | string, status = 200) =>
  openServer(
    new Hono().post(
      '*',
      () => new Response(typeof answer === 'string' ? answer : JSON.stringify(answer), { status }),
    ),
  );

const toast = () => useToast.getState().toast?.text;
let lines: unknown[][];

beforeEach(() => {
  vi.stubGlobal('window', globalThis);
  lines = vi.spyOn(console, 'log').mockImplementation(() => {}).mock.calls;
  useToast.setState({ toast: undefined });
});

test('yields what the server has enciphered, with its own key for the ad list', async () => {
  await answering({ status: 200, data: secret });
  expect(await callToolServer(path)).toEqual({ token: 's3cret' });
  await answering({ status: '200', data: encipher('[]', setting('AD_LIST_KEY')) });
  expect(await callToolServer('/adclient/ad/list')).toEqual([]);
});

test.each([
  ['an unknown address', 'Not found', 404, HttpRequestException, 404],
  ['a refusal', '{"token":"s3cret"}', 403, HttpAuthException, 403],
  ['a question it can not use', '', 422, HttpUnprocessableException, 422],
  ['a crash', '<h1>500</h1>', 500, HttpRequestException, 500],
  ['rubbish', '<h1>Welcome to the hotel</h1>', 200, TransportException, 599],
  ['nothing', 'null', 200, TransportException, 599],
  [
    'half an answer',
    `{"status":"200","data":"${secret.slice(0, 20)}`,
    200,
    TransportException,
    599,
  ],
  ['half a secret', { status: '200', data: secret.slice(0, 20) }, 200, TransportException, 599],
  ['an undecipherable text', { status: '200', data: 's3cret' }, 200, TransportException, 599],
] as const)('%s ends in one exception, without a toast', async (_, answer, status, kind, code) => {
  await answering(answer, status);
  const error = await callToolServer(path).catch((error) => error);
  expect(error).toBeInstanceOf(kind);
  expect(`${error}`).toMatch(`http request exception [${code}]: `);
  expect(toast()).toBeUndefined();
  expect(`${lines}`).not.toContain('s3cret');
});

test('a server that is silent or down ends in the same way', async () => {
  await openServer(new Hono().post('*', () => new Promise<Response>(() => {})));
  const soon = () => ({ signal: AbortSignal.timeout(50) });
  await expect(callToolServer(path, {}, soon())).rejects.toMatchObject({ code: 599 });
  const stuck = new ReadableStream({ start: (body) => body.enqueue(Buffer.from('{"status')) });
  await openServer(new Hono().post('*', () => new Response(stuck)));
  await expect(callToolServer(path, {}, soon())).rejects.toMatchObject({ code: 599 });
  closeServer();
  await expect(callToolServer(path)).rejects.toMatchObject({ code: 599 });
});

test('an expired log-in is told once, but not to the log-in itself', async () => {
  const expired = vi.fn();
  whenLoginExpires(expired);
  await answering({ status: 40001, msg: '请重新登录' });
  expect(await callToolServer('/commonpay/personal/login')).toBeUndefined();
  expect(expired).not.toHaveBeenCalled();
  expect(await callToolServer(path)).toBeUndefined();
  expect(expired).toHaveBeenCalledOnce();
  expect(toast()).toBeUndefined();
});

test.each([
  [path, '系统繁忙', '系统繁忙'],
  [path, '', undefined],
  ['/commonconfig/common/packageUpdateStatus', '系统繁忙', undefined],
])('%s declined with "%s" says %s', async (path, msg, said) => {
  await answering({ status: '500', msg, data: { id: 7 } });
  expect(await callToolServer(path)).toBeUndefined();
  expect(toast()).toBe(said);
});

test('a page opened over https asks over https', () => {
  vi.stubGlobal('location', new URL('https://beads.example/'));
  vi.stubEnv('VITE_BROWSER_API', 'http://api.example:8080/v1/');
  expect(`${serverAddress('TOOL_SERVER', '/a')}`).toBe('https://beads.example/a');
  expect(`${serverAddress('BROWSER_API', '/a')}`).toBe('https://api.example:8080/v1/a');
  vi.unstubAllEnvs();
});
