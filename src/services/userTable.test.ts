import sqlite3InitModule, { type Database } from '@sqlite.org/sqlite-wasm';
import { beforeEach, expect, test, vi } from 'vitest';
import { loadUser, saveUser } from './userTable';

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
  db.exec("create trigger full before insert on UserInfo begin select raise(abort, 'full'); end");
  expect(() => saveUser(db, account)).toThrow('full');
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
