import { within } from '../clock';

const tasks = new Set<{ run: () => Promise<void> }>();
const begun = new Set<Promise<unknown>>();

/** How long `saveEverything` waits. A disk that hasn't answered by then never will. */
const LONGEST_SAVE_MS = 10_000;
const FIRST_PAUSE_MS = 2000;

/** Registers what must be done before the app may end, such as writing to disk. */
export function beforeRestart(run: () => Promise<void>): () => void {
  const task = { run };
  tasks.add(task);
  return () => {
    tasks.delete(task);
  };
}

/** Makes a restart wait for `work`, even if the caller doesn't wait for it. The caller must handle its errors. */
export function finishBeforeRestart<Result>(work: Promise<Result>): Promise<Result> {
  begun.add(work);
  const forget = () => {
    begun.delete(work);
  };
  work.then(forget, forget);
  return work;
}

const unfinished = new Set<() => Promise<void>>();

/**
 * Registers a function that saves what the user is working on, such as an unfinished entry. It is called when this run ends without asking
 * the user. Returns a function that removes it again.
 */
export function beforeInterruption(keep: () => Promise<void>): () => void {
  unfinished.add(keep);
  return () => {
    unfinished.delete(keep);
  };
}

/** Saves all unfinished work. Resolves even when some of it could not be saved. */
export const saveUnfinishedWork = async (): Promise<void> => {
  await Promise.allSettled([...unfinished].map((keep) => keep()));
};

async function finishAll(): Promise<unknown[]> {
  const results = await Promise.allSettled([...tasks].map(async ({ run }) => run()));
  while (begun.size > 0) {
    await Promise.allSettled(begun);
  }
  return results.flatMap((result) => (result.status === 'rejected' ? [result.reason as unknown] : []));
}

/** Saves everything and resolves with the errors of what could not be saved. */
export const saveEverything = (): Promise<unknown[]> => within(LONGEST_SAVE_MS, finishAll()).catch((error: unknown) => [error]);

/** Reloads the page without saving. Use it only when nothing can be saved any more, otherwise `restartApp`. */
export function restartWithoutSaving(): void {
  const reload = () => globalThis.location?.reload();
  // A screen that closes in the meantime goes back in the browser's history, which cancels a reload. So reload again.
  globalThis.addEventListener?.('popstate', reload);
  // Sometimes the step back and the reload cancel each other without any event, and the page would stay empty. So this retries, with
  // growing delays for slow connections.
  const insist = (pauseMs: number) => {
    reload();
    setTimeout(() => insist(2 * pauseMs), pauseMs);
  };
  insist(FIRST_PAUSE_MS);
}

/** Restarts the app. Rejects and keeps the app running when something can't be saved, because what exists only in memory would be lost. */
export async function restartApp(): Promise<void> {
  const failures = await saveEverything();
  if (failures.length > 0) {
    throw new Error('The app can’t restart: not everything could be saved', { cause: failures[0] });
  }
  restartWithoutSaving();
}

/** Makes the whole app invisible, so that nothing can be touched either. Only a restart makes it visible again. */
export function hideApp(): void {
  globalThis.document?.documentElement.classList.add('ending');
}
