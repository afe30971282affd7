import { withDatabase } from '../platform/database';
import { log } from '../platform/log';
import type { UserRecord } from './user';
import { loadUser, saveUser } from './userTable';

/** Without a user to save, the stored one is asked for. */
export interface UserRequest {
  save?: UserRecord;
  insteadOf?: number | null;
}

addEventListener('message', async ({ data, ports }: MessageEvent<UserRequest>) => {
  const { save, insteadOf } = data;
  try {
    ports[0].postMessage(
      await withDatabase((db) => (save ? saveUser(db, save, insteadOf) : loadUser(db))),
    );
  } catch (error) {
    log(`The user table can't be used: ${error}`);
    ports[0].postMessage(undefined);
  }
});
