import { crypt, type CryptRequest } from './crypt';
import { type Answer, type Question } from './cryptWorker';

type Bytes = Uint8Array<ArrayBuffer>;

const waiting = new Map<number, { request: CryptRequest; settle: (result: Bytes | Promise<Bytes>) => void }>();
let worker: Worker | undefined;
let isBroken = false;
let lastId = 0;

function start(): Worker {
  // The bundler finds the worker by exactly this expression.
  const started = new Worker(new URL('./cryptWorker', window.location.href));
  started.addEventListener('message', ({ data }: MessageEvent<Answer>) => {
    waiting.get(data.id)?.settle('bytes' in data ? data.bytes : Promise.reject(new Error(data.error)));
    waiting.delete(data.id);
  });
  started.addEventListener('error', () => {
    isBroken = true;
    for (const { request, settle } of waiting.values()) {
      settle(crypt(request));
    }
    waiting.clear();
  });
  return started;
}

/** Processes large data in a worker, so that the page stays responsive. Without a worker, the page does the work itself. */
export function cryptInWorker(request: CryptRequest): Promise<Bytes> {
  if (isBroken || !globalThis.window || !globalThis.Worker) {
    return crypt(request);
  }
  worker ??= start();
  lastId += 1;
  const question: Question = { ...request, id: lastId };
  worker.postMessage(question);
  return new Promise((settle) => {
    waiting.set(question.id, { request, settle });
  });
}
