import type { UserRecord } from './user';
import type { UserRequest } from './userDatabase.worker';

let worker: Worker | undefined;
let workerFailed: Promise<undefined>;

/** Asks the worker with the user table. It yields nothing when the database can't be used. */
export function askUserTable(request: UserRequest): Promise<UserRecord | undefined> {
  if (!worker) {
    const started = new Worker(new URL('./userDatabase.worker.ts', import.meta.url), {
      type: 'module',
    });
    workerFailed = new Promise((resolve) => {
      started.addEventListener('error', () => resolve(undefined));
    });
    worker = started;
  }
  const { port1, port2 } = new MessageChannel();
  const answer = new Promise<UserRecord | undefined>((resolve) => {
    port1.onmessage = ({ data }) => {
      port1.close();
      resolve(data);
    };
  });
  worker.postMessage(request, [port2]);
  return Promise.race([answer, workerFailed]);
}
