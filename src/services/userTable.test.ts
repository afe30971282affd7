import sqlite3InitModule, { type Database } from '@sqlite.org/sqlite-wasm';
import { beforeEach, expect, test, vi } from 'vitest';
import { withDatabase } from '../platform/database';
import { loadUser, saveUser } from './userTable';

let stored: unknown;
vi.mock('idb-keyval', () => ({ get: async () => stored }));
vi.mock('../platform/store', () => ({
  store: undefined,
  alone: (_: string, work: () => unknown) => work(),
  put: async (_: string, value: unknown) => {
    stored = value;
  },
}));
vi.stubGlobal('navigator', {});

const sqlite3 = await sqlite3InitModule();
const guest = { id: 5, userType: -1, token: 'guest-token' };
const account = { id: 9, userType: 3, openid: 'qq-9', nickname: '小豆', token: 'qq-token' };

let db: Database;
let lines: unknown[][];
beforeEach(() => {
  lines = vi.spyOn(console, 'log').mockImplementation(() => {}).mock.calls;
  db = new sqlite3.oo1.DB(':memory:');
});

const ids = () => db.selectValues('select id from UserInfo');

test('a fresh table holds nobody, and then exactly the last user with all that is known', () => {
  expect(loadUser(db)).toBeUndefined();
  saveUser(db, guest);
  saveUser(db, account);
  saveUser(db, account);
  expect(ids()).toEqual([9]);
  expect(loadUser(db)).toEqual(account);
});

test.each([
  ['the guest it was asked for gives way', guest, 5, 9],
  ['an account that signed in meanwhile stays', account, 5, 9],
  ['the first of two new guests stays', guest, null, 5],
])('%s', (_, stored, insteadOf, left) => {
  saveUser(db, stored);
  const answer = stored === guest && insteadOf === 5 ? account : { id: 6, userType: -1 };
  expect(saveUser(db, answer, insteadOf).id).toBe(left);
  expect(ids()).toEqual([left]);
});

test('a save that fails in the middle leaves the stored user', () => {
  saveUser(db, guest);
  expect(() => saveUser(db, { ...account, token: Symbol() as never })).toThrow();
  expect(loadUser(db)).toEqual(guest);
});

test('a row of someone else that makes no sense gives way, and no secret is logged', () => {
  loadUser(db);
  db.exec("insert into UserInfo (id, nickname) values ('seven', 7)");
  expect(loadUser(db)).toBeUndefined();
  saveUser(db, account, null);
  expect(ids()).toEqual([9]);
  expect(`${lines}`).not.toMatch(/qq-9|qq-token/);
});

const fileWith = (statements: string) => {
  const db = new sqlite3.oo1.DB();
  db.exec(statements);
  return sqlite3.capi.sqlite3_js_db_export(db);
};

test.each([
  ['a text', 'database'],
  ['half a database', fileWith('create table UserInfo (id int)').slice(0, 5000)],
  ['a table without most columns', fileWith('create table UserInfo (id int)')],
  ['a table that turns numbers into texts', fileWith('create table UserInfo (id text, token)')],
  ['a view in place of the table', fileWith('create view UserInfo as select 1 as id')],
])('a file that holds %s takes the next user', async (_, file) => {
  stored = file;
  await withDatabase(loadUser);
  await withDatabase((db) => saveUser(db, account, null));
  expect(await withDatabase(loadUser)).toEqual(account);
});

test('what a table without most columns tells of the user is still read', async () => {
  stored = fileWith("create table UserInfo (id int, token); insert into UserInfo values (5, 'x')");
  expect(await withDatabase(loadUser)).toEqual({ id: 5, token: 'x' });
});
