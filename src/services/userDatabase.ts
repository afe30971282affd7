import { log } from '../platform/log';
import { pause } from '../platform/pause';
import { askWorker } from '../platform/worker';
import type { UserRecord } from './user';
import type { UserRequest } from './userDatabase.worker';

/** Far more than any use takes: the browser's store can say nothing at all. */
const PATIENCE_MS = 20_000;

let worker: Worker | undefined;

function startWorker(): Worker {
  const started = new Worker(new URL('./userDatabase.worker.ts', import.meta.url), {
    type: 'module',
  });
  // One that has failed would leave the next question without an answer.
  started.addEventListener('error', () => {
    worker = undefined;
  });
  return started;
}

/** Asks the worker with the user table. It yields nothing when the database can't be used. */
export async function askUserTable(request: UserRequest): Promise<UserRecord | undefined> {
  try {
    worker ??= startWorker();
    const tooLate = pause(PATIENCE_MS).then(() => {
      throw new Error('no answer');
    });
    return await Promise.race([tooLate, askWorker<UserRequest, UserRecord>(worker, request)]);
  } catch (error) {
    log(`The user table can't be used: ${error}`);
    return undefined;
  }
}
