import { nowMs } from '../clock';
import { listenerList } from '../listeners';

export interface NetworkState {
  isConnected: boolean;
}

const answerTimeMs = 4000;
const freshMs = 10_000;
const retryMs = 5000;

let probeUrl: string | undefined;
let known: NetworkState | undefined;
let answeredAt = 0;
let running: Promise<NetworkState> | undefined;
let retry: ReturnType<typeof setTimeout> | undefined;
const listeners = listenerList<[NetworkState]>();

/** The browser knows only whether there is some network; whether it leads anywhere shows when somebody answers. */
async function isReachable(url: string): Promise<boolean> {
  // Another server's answer can't be read, but it still is an answer.
  const isOwnServer = new URL(url, globalThis.location?.href).origin === globalThis.location?.origin;
  try {
    const { type } = await fetch(url, {
      method: 'HEAD',
      cache: 'no-store',
      signal: AbortSignal.timeout(answerTimeMs),
      ...(isOwnServer ? { redirect: 'manual' } : { mode: 'no-cors' }),
    });
    return type !== 'opaqueredirect'; // a hotel's log-in page redirects everything
  } catch {
    return false;
  }
}

async function probe(): Promise<NetworkState> {
  const state = { isConnected: probeUrl ? await isReachable(probeUrl) : (globalThis.navigator?.onLine ?? true) };
  const isChanged = state.isConnected !== known?.isConnected;
  known = state;
  answeredAt = nowMs();
  if (isChanged) {
    listeners.tell(state);
  }
  clearTimeout(retry);
  if (!state.isConnected && listeners.count() > 0) {
    retry = setTimeout(check, retryMs);
  }
  return state;
}

/** Callers at the same time share one request. */
function currentState(): Promise<NetworkState> {
  running ??= probe().finally(() => {
    running = undefined;
  });
  return running;
}

/** A good answer of the last seconds is as good as a new one. */
const recentState = (): Promise<NetworkState> =>
  known?.isConnected && nowMs() - answeredAt < freshMs ? Promise.resolve(known) : currentState();

function check() {
  if (globalThis.document?.visibilityState !== 'hidden') {
    void currentState();
  }
}

/** A request that was under way may have answered for the time before the change. */
function changed() {
  void (running ?? Promise.resolve()).then(check);
}

globalThis.window?.addEventListener('online', changed);
globalThis.window?.addEventListener('offline', changed);
globalThis.document?.addEventListener('visibilitychange', check);

export const network = {
  /** The address that is asked to find out whether the network leads anywhere. */
  configure(options: { probeUrl: string }): void {
    ({ probeUrl } = options);
  },
  fetch: currentState,
  /** The same, but screens that open one after the other share an answer. */
  fetchRecent: recentState,
  /** What the last answer said, without asking. Nothing before the first one. */
  lastKnown: (): NetworkState | undefined => known,
  /** Tells the present state soon, and from then on every change. */
  onChange(listener: (state: NetworkState) => void): () => void {
    let isTold = false;
    let isListening = true;
    const tell = (state: NetworkState) => {
      isTold = true;
      listener(state);
    };
    const stopListening = listeners.add(tell);
    void recentState().then((state) => {
      if (!isTold && isListening) {
        tell(state);
      }
    });
    return () => {
      isListening = false;
      stopListening();
      if (listeners.count() === 0) {
        clearTimeout(retry);
      }
    };
  },
};
