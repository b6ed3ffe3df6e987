/*
 * Runs `crypt` away from the page's thread. Several questions may be in progress at once and
 * finish in a different order, so each answer carries the id of its question.
 */
import { crypt, type CryptRequest } from './crypt';

export type Question = CryptRequest & { id: number };
export type Answer = { id: number; bytes: Uint8Array<ArrayBuffer> } | { id: number; error: string };

const answer = (message: Answer, transfer: Transferable[] = []) => {
  self.postMessage(message, { transfer });
};

self.addEventListener('message', ({ data: { id, ...request } }: MessageEvent<Question>) => {
  crypt(request).then(
    (bytes) => {
      // Transferring moves the buffer instead of copying it; afterwards the worker can't use
      // `bytes` any more.
      answer({ id, bytes }, [bytes.buffer]);
    },
    (error: unknown) => {
      // Only the message text crosses over; the error's `cause` stays behind.
      answer({ id, error: error instanceof Error ? error.message : String(error) });
    },
  );
});
