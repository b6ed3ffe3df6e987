import { within } from '../clock';

const tasks = new Set<{ run: () => Promise<void> }>();
const begun = new Set<Promise<unknown>>();

/** A disk that has not answered by then never will. */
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

/** A restart waits for this work, whether its caller does or not. Its failure is the caller's business. */
export function finishBeforeRestart<Result>(work: Promise<Result>): Promise<Result> {
  begun.add(work);
  const forget = () => {
    begun.delete(work);
  };
  work.then(forget, forget);
  return work;
}

const unfinished = new Set<() => Promise<void>>();

/** What the user is in the middle of, such as an entry: it is kept when his run ends without asking him. Gives what takes the task back. */
export function beforeInterruption(keep: () => Promise<void>): () => void {
  unfinished.add(keep);
  return () => {
    unfinished.delete(keep);
  };
}

/** Resolves also where something could not be kept. */
export const keepUnfinished = async (): Promise<void> => {
  await Promise.allSettled([...unfinished].map((keep) => keep()));
};

async function finishAll(): Promise<unknown[]> {
  const results = await Promise.allSettled([...tasks].map(async ({ run }) => run()));
  while (begun.size > 0) {
    await Promise.allSettled(begun);
  }
  return results.flatMap((result) => (result.status === 'rejected' ? [result.reason as unknown] : []));
}

/** Answers with what could not be saved. */
export const saveEverything = (): Promise<unknown[]> => within(LONGEST_SAVE_MS, finishAll()).catch((error: unknown) => [error]);

/** For when nothing can be saved any more; else `restartApp`. */
export function startOver(): void {
  const reload = () => globalThis.location?.reload();
  // A screen that closes meanwhile goes back in the browser's history, and that ends a reload under way.
  globalThis.addEventListener?.('popstate', reload);
  // Now and then the two end each other, and nobody hears of it: the page would stay empty. The pauses grow, for slow lines.
  const insist = (pauseMs: number) => {
    reload();
    setTimeout(() => insist(2 * pauseMs), pauseMs);
  };
  insist(FIRST_PAUSE_MS);
}

/**
 * Ends this run of the app and starts a new one. Rejects, and lets the app live, when something can't be saved:
 * what exists only in memory would be gone.
 */
export async function restartApp(): Promise<void> {
  const failures = await saveEverything();
  if (failures.length > 0) {
    throw new Error('The app can’t restart: not everything could be saved', { cause: failures[0] });
  }
  startOver();
}

/** From now on nothing of the app can be seen or touched. Only a restart brings it back. */
export function hideApp(): void {
  globalThis.document?.documentElement.classList.add('ending');
}
