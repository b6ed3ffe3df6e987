import { listenerList } from '../listeners';

export type AppStateName = 'active' | 'inactive' | 'background';

const listeners = listenerList<[state: AppStateName]>();
const writers = new Set<{ write: () => void }>();

const current = (): AppStateName => (globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active');

/** One that fails must not keep the others from saving: its error is thrown after all have run. */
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
    // Last, so that what the listeners still changed is saved too.
    if (state === 'background') {
      writeAll();
    }
  }
}

globalThis.document?.addEventListener('visibilitychange', stateChanged);
globalThis.window?.addEventListener('pagehide', writeAll);

/** Whether somebody can see the app now. What is about to end (`hideApp`) can't be seen any more. */
const isSeen = (): boolean => current() === 'active' && !globalThis.document?.documentElement.classList.contains('ending');

export const appState = { current, isSeen, onChange: listeners.add };

/**
 * For as long as something of the phone's own lies above the app, such as its camera: a phone that runs out of memory there ends the app
 * without ever having hidden it.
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
 * Registers a last chance to save: called when the app goes to the background or closes.
 * The page may end as soon as `write` returns, so it must hand everything over before that.
 */
export function beforeSuspend(write: () => void): () => void {
  const entry = { write };
  writers.add(entry);
  return () => {
    writers.delete(entry);
  };
}
