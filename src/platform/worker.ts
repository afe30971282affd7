/** A failure goes as words: not every browser can send the error itself. */
type Answer<Value> =
  | { readonly begun: true }
  | { readonly value: Value }
  | { readonly failure: { readonly name: string; readonly message: string } };

/** Far more than a worker takes to begin: one whose files never arrive says nothing at all. */
const PATIENCE_MS = 20_000;

/**
 * Puts a question to a worker and waits as long as it works. It fails as the worker's work does, or
 * when there is no worker.
 */
export function askWorker<Question, Value>(worker: Worker, question: Question): Promise<Value> {
  const { port1, port2 } = new MessageChannel();
  return new Promise((resolve, reject) => {
    // A script that can't be fetched gives no reason.
    const fail = ({ message }: { message?: string }) =>
      reject(new Error(message || '请连上网络再试'));
    const timer = setTimeout(fail, PATIENCE_MS, {});
    port1.onmessage = ({ data }: MessageEvent<Answer<Value>>) => {
      clearTimeout(timer);
      if ('begun' in data) return;
      worker.removeEventListener('error', fail);
      port1.close();
      if ('value' in data) resolve(data.value);
      else reject(new DOMException(data.failure.message, data.failure.name));
    };
    worker.addEventListener('error', fail);
    worker.postMessage(question, [port2]);
  });
}

/** The worker's side. */
export function answerWith<Question, Value>(work: (question: Question) => Promise<Value>): void {
  addEventListener('message', ({ data, ports: [asker] }: MessageEvent<Question>) => {
    asker.postMessage({ begun: true });
    work(data).then(
      (value) => asker.postMessage({ value }),
      ({ name, message }: Error) => asker.postMessage({ failure: { name, message } }),
    );
  });
}
