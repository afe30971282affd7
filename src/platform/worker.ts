type Answer<Value> = { readonly value: Value } | { readonly error: unknown };

/** Puts one question to a worker, and ends it. */
export async function askWorker<Question, Value>(
  worker: Worker,
  question: Question,
): Promise<Value> {
  try {
    return await new Promise((resolve, reject) => {
      worker.onmessage = ({ data }: MessageEvent<Answer<Value>>) =>
        'error' in data ? reject(data.error) : resolve(data.value);
      worker.onerror = ({ message }) => reject(new Error(message));
      worker.postMessage(question);
    });
  } finally {
    worker.terminate();
  }
}

/** The worker's side. */
export function answerWith<Question, Value>(work: (question: Question) => Promise<Value>): void {
  addEventListener('message', ({ data }: MessageEvent<Question>) => {
    work(data).then(
      (value) => postMessage({ value }),
      (error) => postMessage({ error }),
    );
  });
}
