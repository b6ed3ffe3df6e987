import { sessionStorageItem } from '../browserStore';
import { within } from '../clock';
import { appVersion } from '../device';
import { buildSetting } from '../environment';
import { restoreLaunchParameters } from '../environment/launchParameters';
import { restartApp } from '../restart';

/**
 * How long `reload` waits for the new service worker. The old one first completes its requests. If that takes longer, the new version
 * starts next time.
 */
const ACTIVATION_MS = 15_000;

/** Set when another window has started a newer version. This window still runs the old one, whose files are no longer cached. */
let isOutdated = false;
const serviceWorkers = globalThis.navigator?.serviceWorker;
if (serviceWorkers?.controller) {
  serviceWorkers.addEventListener('controllerchange', () => {
    isOutdated = true;
  });
}

/**
 * Set when the app restarts for an update. The next check is then skipped: while two servers with different versions answer in turn, each
 * start would find an update, and the app would restart for ever.
 */
const renewed = sessionStorageItem<'yes'>('kelvo.renewed');

/** The service worker that serves the installed app also brings its updates. */
async function registration(): Promise<ServiceWorkerRegistration> {
  const found = await navigator.serviceWorker.getRegistration();
  if (!found) {
    throw new Error('This page has no service worker that could update it');
  }
  return found;
}

function reached(worker: ServiceWorker, state: ServiceWorkerState): Promise<void> {
  return new Promise((resolve, reject) => {
    const check = () => {
      if (worker.state === state) {
        resolve();
      } else if (worker.state === 'redundant') {
        reject(new Error('The update could not be installed'));
      }
    };
    worker.addEventListener('statechange', check);
    check();
  });
}

async function activate(waiting: ServiceWorker): Promise<void> {
  // This request wakes the old service worker. Chromium tells it only once to stop, and a service worker that is just starting doesn't
  // notice: it would stay for another half minute.
  await fetch('/manifest.webmanifest').catch(() => undefined);
  waiting.postMessage({ type: 'skipWaiting' });
  await reached(waiting, 'activated');
}

/** What an update service reports about a version. Some services report nothing. */
export interface UpdateManifest {
  id?: string;
  createdAt?: string;
  runtimeVersion?: string;
  channel?: string;
}

export interface UpdateLogEntry {
  timestamp: number;
  level: string;
  code: string;
  message: string;
  updateId?: string;
  assetId?: string;
  stacktrace?: readonly string[];
}

export interface UpdateService {
  readonly available: boolean;
  /** The running version. */
  readonly current: UpdateManifest & { isEmbedded?: boolean };
  readLogEntries(): Promise<readonly UpdateLogEntry[]>;
  /** Sets a header for all requests that look for updates. Omitted when the service doesn't support that. */
  setHeader?(name: string, value: string): void;
  check(): Promise<{ isAvailable: boolean; manifest?: UpdateManifest }>;
  /** Downloads the new version. Resolves once all of it is on the phone. */
  fetch(): Promise<{ isNew: boolean; manifest?: UpdateManifest }>;
  /** Restarts the app with the new version. The link that started the app is passed on, because the app hasn't followed it yet. */
  reload(): Promise<void>;
}

export const updates: UpdateService = {
  get available(): boolean {
    return Boolean(globalThis.navigator?.serviceWorker?.controller);
  },
  get current() {
    return { runtimeVersion: appVersion(), createdAt: buildSetting('BUILD_TIMESTAMP') };
  },
  /** Always empty: a browser keeps no log of updates. */
  async readLogEntries(): Promise<readonly UpdateLogEntry[]> {
    return [];
  },
  /** Has no effect: the browser itself looks for updates, at the address of the app. */
  setHeader(_name: string, _value: string): void {},
  /** Whether there is a newer version. Always false in the first check after an update, see `renewed`. */
  async check(): Promise<{ isAvailable: boolean }> {
    const isNew = renewed.get();
    renewed.set(null);
    if (isNew) {
      return { isAvailable: false };
    }
    const { installing, waiting } = await (await registration()).update();
    return { isAvailable: isOutdated || Boolean(installing ?? waiting) };
  },
  async fetch(): Promise<{ isNew: boolean }> {
    const { installing, waiting } = await registration();
    if (installing) {
      await reached(installing, 'installed');
    }
    return { isNew: Boolean(installing ?? waiting) };
  },
  async reload(): Promise<void> {
    const { waiting } = await registration();
    if (waiting) {
      await within(ACTIVATION_MS, activate(waiting));
    }
    restoreLaunchParameters();
    renewed.set('yes');
    await restartApp();
  },
};
