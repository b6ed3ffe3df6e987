import { tabMark } from '../browserStore';
import { within } from '../clock';
import { appVersion } from '../device';
import { buildSetting } from '../environment';
import { restoreLaunchParameters } from '../environment/launchParameters';
import { restartApp } from '../restart';

/** The old service worker first answers what it was asked. If that takes longer, the new version comes with the next start. */
const ACTIVATION_MS = 15_000;

/** Another window has started a newer version. This one still runs the former, whose parts are no longer kept. */
let isOutdated = false;
const serviceWorkers = globalThis.navigator?.serviceWorker;
if (serviceWorkers?.controller) {
  serviceWorkers.addEventListener('controllerchange', () => {
    isOutdated = true;
  });
}

/** While servers of two versions answer in turn, each start would find another one, and begin again for ever. */
const renewed = tabMark<'yes'>('kelvo.renewed');

/** A page that the service worker serves is an installed one, and the service worker brings its updates. */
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
  // Wakes the old one. Chromium asks it only once to go, and one that is just being started doesn't hear that: it would stay for another
  // half minute.
  await fetch('/manifest.webmanifest').catch(() => undefined);
  waiting.postMessage({ type: 'skipWaiting' });
  await reached(waiting, 'activated');
}

/** What a service tells of a version; some tell nothing. */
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
  /** Goes with each question for updates, where the service lets the app choose its headers. A browser doesn't. */
  setHeader?(name: string, value: string): void;
  check(): Promise<{ isAvailable: boolean; manifest?: UpdateManifest }>;
  /** Resolves once everything of the new version is on the phone. */
  fetch(): Promise<{ isNew: boolean; manifest?: UpdateManifest }>;
  /** Starts the new version. The link that started the app is not used up yet and goes along. */
  reload(): Promise<void>;
}

export const updates: UpdateService = {
  get available(): boolean {
    return Boolean(globalThis.navigator?.serviceWorker?.controller);
  },
  get current() {
    return { runtimeVersion: appVersion(), createdAt: buildSetting('BUILD_TIMESTAMP') };
  },
  /** A browser keeps none. */
  async readLogEntries(): Promise<readonly UpdateLogEntry[]> {
    return [];
  },
  /** Chooses the channel on a phone. Here it changes nothing: a browser asks for updates by itself, where the app came from. */
  setHeader(_name: string, _value: string): void {},
  /** Whether a newer version is there. Right after an update that is not asked. */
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
