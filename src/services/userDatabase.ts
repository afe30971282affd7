import { log } from '../platform/log';
import { askWorker } from '../platform/worker';
import type { UserRecord } from './user';
import type { UserRequest } from './userDatabase.worker';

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
    return await askWorker(worker, request);
  } catch (error) {
    log(`The user table can't be used: ${error}`);
    return undefined;
  }
}
