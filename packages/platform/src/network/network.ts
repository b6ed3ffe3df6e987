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

/** The browser only knows whether there is a network. Only a request shows whether that network is connected to the internet. */
async function isReachable(url: string): Promise<boolean> {
  // The response of another server can't be read, but it still proves that there is a connection.
  const isOwnServer = new URL(url, globalThis.location?.href).origin === globalThis.location?.origin;
  try {
    const { type } = await fetch(url, {
      method: 'HEAD',
      cache: 'no-store',
      signal: AbortSignal.timeout(answerTimeMs),
      ...(isOwnServer ? { redirect: 'manual' } : { mode: 'no-cors' }),
    });
    return type !== 'opaqueredirect'; // a hotel's Wi-Fi redirects all requests to its login page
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

/** Simultaneous callers share one request. */
function currentState(): Promise<NetworkState> {
  running ??= probe().finally(() => {
    running = undefined;
  });
  return running;
}

/** Reuses the last result if it is recent (`freshMs`) and there was a connection. Otherwise sends a new request. */
const recentState = (): Promise<NetworkState> =>
  known?.isConnected && nowMs() - answeredAt < freshMs ? Promise.resolve(known) : currentState();

function check() {
  if (globalThis.document?.visibilityState !== 'hidden') {
    void currentState();
  }
}

/** Waits for a running request and then checks again: its result may be from before the change. */
function changed() {
  void (running ?? Promise.resolve()).then(check);
}

globalThis.window?.addEventListener('online', changed);
globalThis.window?.addEventListener('offline', changed);
globalThis.document?.addEventListener('visibilitychange', check);

export const network = {
  /** Sets the URL that is requested to find out whether there is a connection. */
  configure(options: { probeUrl: string }): void {
    ({ probeUrl } = options);
  },
  fetch: currentState,
  /** Like `fetch`, but a recent result may be reused, so that screens which open one after the other share one request. */
  fetchRecent: recentState,
  /** The last result, without a new request. `undefined` before the first one. */
  lastKnown: (): NetworkState | undefined => known,
  /** Calls `listener` soon with the present state, and then after every change. */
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
