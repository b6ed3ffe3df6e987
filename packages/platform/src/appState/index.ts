import { listenerList } from '../listeners';

export type AppStateName = 'active' | 'inactive' | 'background';

const listeners = listenerList<[state: AppStateName]>();
const writers = new Set<{ write: () => void }>();

const current = (): AppStateName => (globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active');

/** Calls every writer even when one of them throws, and rethrows the errors afterwards. */
function writeAll() {
  const errors: unknown[] = [];
  for (const { write } of writers) {
    try {
      write();
    } catch (error) {
      errors.push(error);
    }
  }
  if (errors.length > 0) {
    throw errors.length === 1 ? errors[0] : new AggregateError(errors, 'The app was closed, and several things could not be saved');
  }
}

function stateChanged() {
  const state = current();
  try {
    listeners.tell(state);
  } finally {
    // Comes last, so that changes made by the listeners are saved, too.
    if (state === 'background') {
      writeAll();
    }
  }
}

globalThis.document?.addEventListener('visibilitychange', stateChanged);
globalThis.window?.addEventListener('pagehide', writeAll);

/** Whether the app is visible now. It no longer is after `hideApp`. */
const isSeen = (): boolean => current() === 'active' && !globalThis.document?.documentElement.classList.contains('ending');

export const appState = { current, isSeen, onChange: listeners.add };

/**
 * Reports the state 'inactive' while something of the system, such as the camera, covers the app, so that listeners save their data: a
 * phone that runs out of memory may end a covered app without reporting 'background' first.
 */
export async function whileCovered<Result>(work: Promise<Result>): Promise<Result> {
  listeners.tell('inactive');
  try {
    return await work;
  } finally {
    listeners.tell(current());
  }
}

/**
 * Registers a last chance to save: `write` is called when the app goes to the background or closes. The page may end as soon as `write`
 * returns, so it must hand over all data before that.
 */
export function beforeSuspend(write: () => void): () => void {
  const entry = { write };
  writers.add(entry);
  return () => {
    writers.delete(entry);
  };
}
