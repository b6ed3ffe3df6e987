export type AppStateName = 'active' | 'inactive' | 'background';

const listeners = new Set<(state: AppStateName) => void>();
const writers = new Set<() => void>();

const current = (): AppStateName => (globalThis.document?.visibilityState === 'hidden' ? 'background' : 'active');

/** One that fails must not keep the others from saving: its error is thrown after all have run. */
function callAll(calls: (() => void)[]) {
  const errors: unknown[] = [];
  for (const call of calls) {
    try {
      call();
    } catch (error) {
      errors.push(error);
    }
  }
  if (errors.length > 0) {
    throw errors.length === 1 ? errors[0] : new AggregateError(errors, 'Several tasks failed when the app changed its state');
  }
}

function stateChanged() {
  const state = current();
  const told = [...listeners].map((listener) => () => {
    listener(state);
  });
  // The writers come last, so that what the listeners still change is saved too.
  callAll(state === 'background' ? [...told, () => callAll([...writers])] : told);
}

globalThis.document?.addEventListener('visibilitychange', stateChanged);
globalThis.window?.addEventListener('pagehide', () => {
  callAll([...writers]);
});

export const appState = {
  current,
  onChange(listener: (state: AppStateName) => void): () => void {
    const own = (state: AppStateName) => {
      listener(state);
    };
    listeners.add(own);
    return () => {
      listeners.delete(own);
    };
  },
};

/**
 * Registers a last chance to save: called when the app goes to the background or closes.
 * The page may end as soon as `write` returns, so it must hand everything over before that.
 */
export function beforeSuspend(write: () => void): () => void {
  const own = () => {
    write();
  };
  writers.add(own);
  return () => {
    writers.delete(own);
  };
}
