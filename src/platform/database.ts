import sqlite3InitModule, { type Database, type Sqlite3Static } from '@sqlite.org/sqlite-wasm';
import { get } from 'idb-keyval';
import { log } from './log';
import { alone, put, store } from './store';

const FILE = 'database.db';

type Use<T> = (db: Database) => T;

let sqlite: Promise<Sqlite3Static> | undefined;

/**
 * Opens the database file for one use (in a worker only: it takes a moment). The file lies in the
 * store, which is free meanwhile: what a page writes into a busy one is lost if the page closes. A
 * file on which the work fails is replaced by a new one: it would fail at every later use, too.
 */
export async function withDatabase<T>(use: Use<T>): Promise<T> {
  sqlite ??= loadSqlite();
  const sqlite3 = await sqlite;
  return alone('database', async () => {
    const { answer, file } = workOnSoundFile(sqlite3, use, await get<Uint8Array>(FILE, store));
    await put(FILE, file);
    return answer;
  });
}

async function loadSqlite(): Promise<Sqlite3Static> {
  try {
    return await sqlite3InitModule();
  } catch (error) {
    // The network may be back at the next use.
    sqlite = undefined;
    throw error;
  }
}

function workOnSoundFile<T>(sqlite3: Sqlite3Static, use: Use<T>, file?: Uint8Array) {
  try {
    return workOn(sqlite3, use, file);
  } catch (error) {
    log(`The database is damaged and starts anew: ${error}`);
    return workOn(sqlite3, use);
  }
}

function workOn<T>({ oo1, capi, wasm }: Sqlite3Static, use: Use<T>, file?: Uint8Array) {
  const db = new oo1.DB();
  try {
    if (file) {
      const { byteLength } = file;
      const flags = capi.SQLITE_DESERIALIZE_FREEONCLOSE | capi.SQLITE_DESERIALIZE_RESIZEABLE;
      const start = wasm.allocFromTypedArray(file);
      db.checkRc(capi.sqlite3_deserialize(db, 'main', start, byteLength, byteLength, flags));
    }
    return { answer: use(db), file: capi.sqlite3_js_db_export(db) };
  } finally {
    db.close();
  }
}
