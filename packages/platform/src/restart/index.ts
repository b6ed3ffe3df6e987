const tasks = new Set<() => Promise<void>>();

/** Registers what must be finished before the app may end, such as writing to disk. */
export function beforeRestart(task: () => Promise<void>): () => void {
  const own = () => task();
  tasks.add(own);
  return () => {
    tasks.delete(own);
  };
}

/**
 * Ends this run of the app and starts a new one. Rejects, and lets the app live, when something can't be saved:
 * what exists only in memory would be gone.
 */
export async function restartApp(): Promise<void> {
  const results = await Promise.allSettled([...tasks].map((task) => task()));
  const failed = results.find((result) => result.status === 'rejected');
  if (failed) {
    throw new Error('The app can’t restart: not everything could be saved', { cause: failed.reason });
  }
  globalThis.location?.reload();
}
