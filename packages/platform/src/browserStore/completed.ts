interface Transaction {
  readonly done: Promise<void>;
  abort(): void;
}

/** Resolves with the result of the work once all of it is on disk. If something fails, nothing of it stays. */
export async function completed<Result>(transaction: Transaction, work: () => Promise<Result>): Promise<Result> {
  const failure = transaction.done.then(
    () => undefined,
    (error: unknown) => ({ error }),
  );
  let result: Result;
  try {
    result = await work();
  } catch (error) {
    try {
      transaction.abort();
    } catch {
      // It ended by itself.
    }
    const failed = await failure;
    // A request that was given up does not know why, for instance that the device is full.
    const isGivenUp = error instanceof DOMException && error.name === 'AbortError';
    throw failed && isGivenUp ? failed.error : error;
  }
  const failed = await failure;
  if (failed) {
    throw failed.error;
  }
  return result;
}
