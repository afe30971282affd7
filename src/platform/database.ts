import sqlite3InitModule, {
  type Database,
  type SAHPoolUtil,
  type SQLite3Error,
} from '@sqlite.org/sqlite-wasm';
import { databaseLock } from './appData';
import { log } from './log';

const FILE = '/database.db';
const SQLITE_CORRUPT = 11;
const SQLITE_NOTADB = 26;

let pool: SAHPoolUtil | undefined;

async function openPool(): Promise<SAHPoolUtil> {
  if (pool) return pool.unpauseVfs();
  const sqlite3 = await sqlite3InitModule();
  return sqlite3.installOpfsSAHPoolVfs({
    directory: 'databases',
    // Without this, a pool that can't be opened for a moment would be deleted.
    preserveOnInitFailure: true,
  });
}

function withFile<T>(files: SAHPoolUtil, use: (db: Database) => T): T {
  const db = new files.OpfsSAHPoolDb(FILE);
  try {
    return use(db);
  } finally {
    db.close();
  }
}

/**
 * Opens the database file for one use (in a worker only). Between two uses it is free for other
 * tabs. A damaged file is replaced by a new one.
 */
export function withDatabase<T>(use: (db: Database) => T): Promise<T> {
  return navigator.locks.request(databaseLock, async () => {
    pool = await openPool();
    try {
      return withFile(pool, use);
    } catch (error) {
      const code = (error as SQLite3Error).resultCode;
      if (code !== SQLITE_CORRUPT && code !== SQLITE_NOTADB) throw error;
      log(`The database is damaged and starts anew: ${error}`);
      pool.unlink(FILE);
      return withFile(pool, use);
    } finally {
      pool.pauseVfs();
    }
  });
}
