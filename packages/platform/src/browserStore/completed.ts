interface Transaction {
  readonly done: Promise<void>;
  readonly error: DOMException | null;
  addEventListener(name: 'complete' | 'abort', listener: () => void): void;
  abort(): void;
}

const isGivenUp = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

/**
 * Resolves with the result of `work` once all its changes are on disk. If something fails, none of them is kept. This waits for the events
 * of the transaction and not for `work`: on a full device, Chromium may abort a transaction without an event for its requests.
 */
export async function completed<Result>(transaction: Transaction, work: () => Promise<Result>): Promise<Result> {
  const ended = new Promise<boolean>((resolve) => {
    transaction.addEventListener('complete', () => resolve(true));
    transaction.addEventListener('abort', () => resolve(false));
  });
  // `done` may reject before the transaction has ended, and without the real reason. So it is ignored here.
  transaction.done.catch(() => undefined);
  let failure: { error: unknown } | undefined;
  const result = (async () => work())();
  result.catch((error: unknown) => {
    failure = { error };
    try {
      transaction.abort();
    } catch {
      // The transaction has already ended.
    }
  });
  if (await ended) {
    return result;
  }
  // The error of an aborted request doesn't give the reason, such as a full device. The transaction's error does.
  throw failure && !isGivenUp(failure.error) ? failure.error : (transaction.error ?? new DOMException('Given up', 'AbortError'));
}

/** Sends all requests without waiting for their results, so that the browser has them even if the page closes right after this call. */
export async function atOnce(transaction: { commit(): void }, make: (ask: (request: Promise<unknown>) => void) => void): Promise<void> {
  const requests: Promise<unknown>[] = [];
  make((request) => {
    // If one request fails, the others do, too. `Promise.all` reports the first error; the others must not become unhandled rejections.
    request.catch(() => undefined);
    requests.push(request);
  });
  transaction.commit();
  await Promise.all(requests);
}
