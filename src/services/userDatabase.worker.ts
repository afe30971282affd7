import { withDatabase } from '../platform/database';
import { answerWith } from '../platform/worker';
import type { UserRecord } from './user';
import { loadUser, saveUser } from './userTable';

/** Without a user to save, the stored one is asked for. */
export interface UserRequest {
  save?: UserRecord;
  insteadOf?: number | null;
}

answerWith(({ save, insteadOf }: UserRequest) =>
  withDatabase((db) => (save ? saveUser(db, save, insteadOf) : loadUser(db))),
);
