/*
 * Runs the account code against an SQLite table in memory and the server's own routes, with
 * askUserTable replaced by direct calls to saveUser and loadUser. The tests look at three pieces
 * of shared state: the user store, the toast and the table. A restart is played by emptying the
 * store while the table stays, and a BroadcastChannel message plays another tab. Some tests hold
 * back one answer, let something newer happen, then release it to see that the older answer loses.
 */
import sqlite3InitModule from '@sqlite.org/sqlite-wasm';
import { Hono } from 'hono';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { services } from '../../server/services';
import { closeServer, openServer } from '../../tests/openServer';
import { selectTab } from '../app/tabs';
import { useToast } from '../app/toast';
import { logIn, startAccount } from './account';
import { type UserRecord, useUserState } from './user';
import { askUserTable } from './userDatabase';
import type { UserRequest } from './userDatabase.worker';
import { loadUser, saveUser } from './userTable';

const sqlite3 = await sqlite3InitModule();
/**
 * The mock below reads this variable at call time, so the fresh database that beforeEach assigns
 * gives a test an empty table.
 */
let db = new sqlite3.oo1.DB(':memory:');

vi.mock('./userDatabase', () => ({
  askUserTable: vi.fn(async ({ save, insteadOf }: UserRequest) =>
    save ? saveUser(db, save, insteadOf) : loadUser(db),
  ),
}));

const yes = async () => true;
const shown = () => useUserState.getState().currentUser;
const toast = () => useToast.getState().toast?.text;
const restart = () => {
  useUserState.setState({ currentUser: undefined });
  return startAccount();
};

/** The stand-in, which answers the start only when told to. */
async function holdStart(): Promise<() => void> {
  // The executor below runs at once, so release is already the real resolver when it is returned.
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Only the start call waits. Log-ins pass straight through, so a test can log in while the start
  // hangs.
  const slow = new Hono().use('/commonconfig/common/appStart', async (_, next) => {
    await held;
    await next();
  });
  await openServer(slow.route('/', services));
  return release;
}

afterEach(() => vi.useRealTimers());

beforeEach(async () => {
  // findMissingUser listens for 'online' here. The setTimeout is the real one, taken before a test
  // fakes the global.
  vi.stubGlobal('window', Object.assign(new EventTarget(), { setTimeout }));
  vi.spyOn(console, 'log').mockImplementation(() => {});
  db = new sqlite3.oo1.DB(':memory:');
  useToast.setState({ toast: undefined });
  useUserState.setState({ currentUser: undefined });
  await openServer(services);
});

test.each([
  ['qq', 3, 'QQ豆友'],
  ['wechat', 2, '微信豆友'],
  ['test', 1, expect.any(String)],
] as const)(
  'a guest logs in with %s and is still that user after a restart',
  async (kind, userType, nickname) => {
    await startAccount();
    expect(shown()).toMatchObject({ userType: -1 });
    expect(await logIn(kind, yes)).toBe(true);
    expect(toast()).toBe('绑定成功');
    // logIn doesn't wait for the table, but setCurrentUser shows the user before its first await,
    // so the account is already here.
    const { id } = shown()!;
    await restart();
    expect(shown()).toMatchObject({ id, userType, nickname });
    // With the server gone, the second restart can get the user only from the table.
    closeServer();
    await restart();
    expect(shown()).toMatchObject({ id, userType, nickname });
  },
);

test('a guest keeps its number, and a log-in that fails keeps the guest', async () => {
  await startAccount();
  const guest = shown();
  await restart();
  expect(shown()?.id).toBe(guest?.id);

  expect(await logIn('qq', async () => false)).toBe(false);
  expect(toast()).toBe('绑定失败');
  closeServer();
  for (const kind of ['qq', 'wechat', 'test'] as const) {
    // Cleared each round, or the message of the round before would satisfy the check.
    useToast.setState({ toast: undefined });
    expect(await logIn(kind, yes)).toBe(false);
    expect(toast()).toBe('绑定失败');
  }
  expect(shown()?.id).toBe(guest?.id);
});

test('declining the test account is no failure, and one log-in runs at a time', async () => {
  expect(await logIn('test', async () => false)).toBeUndefined();
  expect(toast()).toBeUndefined();
  // Not awaited: logIn sets underWay before its first await, so the second call finds it and
  // yields undefined. The declined test log-in above has cleared it in its finally block.
  const first = logIn('qq', yes);
  expect(await logIn('qq', yes)).toBeUndefined();
  expect(await first).toBe(true);
});

test('the reason why the server turns a log-in down stays to be read', async () => {
  const login = '/commonpay/personal/login';
  const refusing = new Hono().post(login, ({ json }) => json({ status: 500, msg: '账号已被冻结' }));
  await openServer(refusing);
  expect(await logIn('qq', yes)).toBe(false);
  expect(toast()).toBe('账号已被冻结');
});

test('a log-in waits ten seconds for the servers in all, and for the user without end', async () => {
  const slow = new Hono().use(async (_, next) => {
    // Each request costs four seconds of the fake clock. One request ends at 4 s, within the limit
    // of 10 s; three would need 12 s, so the limit strikes during the third.
    vi.advanceTimersByTime(4000);
    await next();
  });
  await openServer(slow.route('/', services));
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const afterAWhile = async () => {
    // The limit's timer is set only after the user has answered, so this minute doesn't count.
    vi.advanceTimersByTime(60_000);
    return true;
  };
  // One question to the server, and three.
  expect(await logIn('qq', afterAWhile)).toBe(true);
  expect(await logIn('wechat', afterAWhile)).toBe(false);
});

test.each([
  ['the network is back', async () => window.dispatchEvent(new Event('online'))],
  [
    'another tab is opened after a while',
    async () => {
      // findMissingUser listens to the tabs only after its rest of ten seconds. An earlier change
      // of tab would go unnoticed, whereas 'online' wakes it at any time.
      await vi.advanceTimersByTimeAsync(10_000);
      selectTab(4);
    },
  ],
])('who starts without a server gets a guest as soon as %s', async (_, happens) => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  closeServer();
  await startAccount();
  expect(shown()).toBeUndefined();
  await openServer(services);
  await happens();
  await vi.waitFor(() => expect(shown()).toMatchObject({ userType: -1 }));
});

test('a server that declines is asked again after a rest, once, and quietly', async () => {
  const asked = vi.fn();
  const declining = new Hono().post('/commonconfig/common/appStart', ({ json }) => {
    asked();
    return json({ status: 500, msg: '系统繁忙' });
  });
  await openServer(declining);
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  await startAccount();
  // The first question, asked by startAccount, may show a toast. Later ones come from
  // findMissingUser, which sends the reason to the log.
  useToast.setState({ toast: undefined });
  for (const questions of [1, 2, 3]) {
    // In the first round the rest isn't over, so the count stays at 1. In later rounds the first
    // change ends the subscription, so five selections add one question.
    for (const tab of [0, 1, 2, 3, 4]) selectTab(tab);
    await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(questions));
    // Another question would have arrived before this one.
    await fetch(location.href);
    expect(asked).toHaveBeenCalledTimes(questions);
    await vi.advanceTimersByTimeAsync(10_000);
  }
  expect(toast()).toBeUndefined();
});

test('the stored user shows while the server is silent, and a late guest changes nothing', async () => {
  await startAccount();
  const guest = shown();
  const answer = await holdStart();
  // Not awaited, since startAccount can't finish before answer() is called.
  const started = restart();
  await vi.waitFor(() => expect(shown()).toEqual(guest));
  await logIn('qq', yes);
  const account = shown();
  const changed = vi.fn();
  // Subscribed after the log-in, so that only a change made by the late guest would count.
  // refreshUser drops that guest because the current user is no longer the one it asked for.
  useUserState.subscribe(changed);
  answer();
  await started;
  expect(changed).not.toHaveBeenCalled();
  expect(loadUser(db)).toEqual(account);
});

test('a log-in in another tab is taken over, even before its news have come', async () => {
  await startAccount();
  const answer = await holdStart();
  const started = restart();
  await vi.waitFor(() => expect(shown()).toBeDefined());
  // Written straight to the table, without news. This tab still shows the old guest, so it tries
  // to save the server's answer in that guest's place; the table holds 9 by now, and
  // setCurrentUser shows that one.
  const account = saveUser(db, { id: 9, userType: 3 });
  answer();
  await started;
  expect(shown()).toEqual(account);

  saveUser(db, { id: 10, userType: 2 });
  // A channel doesn't hear its own messages, so a second one of the same name plays the other tab.
  new BroadcastChannel('changes').postMessage({ changed: 'user' });
  await vi.waitFor(() => expect(shown()?.id).toBe(10));
});

test.each([
  ['news of another tab', () => new BroadcastChannel('changes').postMessage({ changed: 'user' })],
  ['a guest of the server', () => window.dispatchEvent(new Event('online'))],
])('a late answer of the table to %s replaces no newer user', async (_, happens) => {
  closeServer();
  await startAccount();
  await openServer(services);
  let answer = (_: UserRecord) => {};
  const asked = new Promise<void>((resolve) => {
    // Holds back just the next answer of the table. Later calls, such as the save of the log-in,
    // use the ordinary mock again.
    vi.mocked(askUserTable).mockImplementationOnce(() => {
      resolve();
      return new Promise((answered) => {
        answer = answered;
      });
    });
  });
  happens();
  // Without this wait the log-in's own save could take the held answer.
  await asked;
  await logIn('qq', yes);
  const account = shown();
  answer({ id: 9, userType: 2 });
  // Lets the waiting promise callbacks run first, or a wrong replacement would come after the
  // check.
  await new Promise(setImmediate);
  expect(shown()).toEqual(account);
});
