import type { Database } from '@sqlite.org/sqlite-wasm';
import { log } from '../platform/log';
import { readUser, type UserRecord, userFields } from './user';

const columns = Object.keys(userFields) as (keyof UserRecord)[];

const createStatement = `        create table UserInfo (
        id int,
        userType int,
        mobile varchar(50),
        openid text,
        nickname varchar(50),
        avatar text,
        vip int,
        vipExpireDate varchar(50),
        shareCode text,
        deviceType int,
        deviceId text,
        token text,
        createTime varchar(50))
      `;

/** A row that can't be read counts as none, so that the next user can take its place. */
export function loadUser(db: Database): UserRecord | undefined {
  const tables = "select count(*) from Sqlite_master where type = 'table' and name = 'UserInfo'";
  if (db.selectValue(tables) === 0) db.exec(createStatement);
  try {
    return readUser(db.selectObject('select * from UserInfo'));
  } catch (error) {
    log(`The stored user can't be read: ${error}`);
    return undefined;
  }
}

/**
 * Makes the user the only row, and yields whose row is there afterwards. With `insteadOf`, only the
 * user with that id gives way (with null: nobody): whoever has signed in since, perhaps in another
 * tab, stays.
 */
export function saveUser(db: Database, user: UserRecord, insteadOf?: number | null): UserRecord {
  return db.transaction('IMMEDIATE', () => {
    const stored = loadUser(db);
    if (stored && insteadOf !== undefined && stored.id !== insteadOf) return stored;
    log('insert');
    log(`UserInfoDbProvider插入数据====>${JSON.stringify(user)}`);
    // A table whose columns are wrong would not take the user, or give back another.
    db.exec(`drop table UserInfo; ${createStatement}`);
    db.exec({
      sql: `insert into UserInfo (${columns}) values (${columns.map(() => '?')})`,
      bind: columns.map((name) => user[name] ?? null),
    });
    return user;
  });
}
