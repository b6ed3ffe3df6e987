interface Transaction {
  readonly done: Promise<void>;
  readonly error: DOMException | null;
  addEventListener(name: 'complete' | 'abort', listener: () => void): void;
  abort(): void;
}

const isGivenUp = (error: unknown) => error instanceof DOMException && error.name === 'AbortError';

/**
 * Resolves with the result of the work once all of it is on disk. If something fails, nothing of it stays. The end of the
 * transaction decides, not the work: on a full device Chromium may end one without a word to its requests.
 */
export async function completed<Result>(transaction: Transaction, work: () => Promise<Result>): Promise<Result> {
  const ended = new Promise<boolean>((resolve) => {
    transaction.addEventListener('complete', () => resolve(true));
    transaction.addEventListener('abort', () => resolve(false));
  });
  // Rejects with the first failing request, which may be before the end and without the reason.
  transaction.done.catch(() => undefined);
  let failure: { error: unknown } | undefined;
  const result = (async () => work())();
  result.catch((error: unknown) => {
    failure = { error };
    try {
      transaction.abort();
    } catch {
      // It ended by itself.
    }
  });
  if (await ended) {
    return result;
  }
  // A request that was given up does not know why, for instance that the device is full.
  throw failure && !isGivenUp(failure.error) ? failure.error : (transaction.error ?? new DOMException('Given up', 'AbortError'));
}

/** Makes requests that don't wait for each other, so that a closing page has handed over all of them. */
export async function atOnce(transaction: { commit(): void }, make: (ask: (request: Promise<unknown>) => void) => void): Promise<void> {
  const requests: Promise<unknown>[] = [];
  make((request) => {
    // If one fails the others do too; the first failure is told, the others must not count as forgotten.
    request.catch(() => undefined);
    requests.push(request);
  });
  transaction.commit();
  await Promise.all(requests);
}
