import { sessionStorageItem } from '../browserStore';
import { saveUnfinishedWork, saveEverything } from '../restart';
import { type Owner, type Ownership } from './types';

const prefix = 'kelvo.owner.';

/** How long `take` waits for the present owner, in ms. A tab that is suspended in the background never answers. */
const patience = 5000;

/** How long `claim` waits for the present owner, in ms. A page that was just closed or reloaded still writes its last changes. */
const goodbye = 1000;

/** How long a replaced tab waits for its successor to own the data, in ms. The successor may restart at once because of an update. */
const successorsStart = 4000;

const own = new Set<string>();

/** Set when another tab has taken over the data and so ended the last run of this tab. */
const replaced = sessionStorageItem<'yes'>('kelvo.replaced');
let mustGiveWay: boolean | undefined;

async function isElsewhere(): Promise<boolean> {
  const { held = [] } = await navigator.locks.query();
  return held.some(({ name = '' }) => name.startsWith(prefix) && !own.has(name));
}

/** Whether the tab that has replaced this one owns the data. Until it has loaded, this tab must not claim the data again. */
async function isSuccessorThere(): Promise<boolean> {
  for (let waited = 0; waited < successorsStart; waited += 200) {
    if (await isElsewhere()) {
      return true;
    }
    await new Promise((resolve) => {
      setTimeout(resolve, 200);
    });
  }
  return false;
}

/** Resolves once this tab holds the lock. Rejects when `options.signal` aborts the wait. */
function hold(lockName: string, owner: Owner, options: LockOptions): Promise<Ownership> {
  return new Promise((resolve, reject) => {
    let requests: BroadcastChannel | undefined;
    let end = () => {};

    const release = async () => {
      requests?.close();
      requests = undefined;
      end();
      await holding;
    };
    /**
     * Doesn't release the lock: the browser does so when the page ends. So the other tab reads the data only after the last writes of this
     * one.
     */
    const lose = () => {
      if (requests) {
        requests.close();
        requests = undefined;
        replaced.set('yes');
        owner.onLost();
      }
    };
    const held = () => {
      own.add(lockName);
      requests = new BroadcastChannel(lockName);
      requests.onmessage = () => void saveUnfinishedWork().then(saveEverything).then(lose);
      resolve({ release });
      return new Promise<void>((ended) => {
        end = ended;
      });
    };
    const holding = navigator.locks
      .request(lockName, options, held)
      .catch((error: unknown) => {
        reject(error);
        // Another tab has stolen the lock while this one was suspended. From now on this tab must not overwrite the data.
        lose();
      })
      .finally(() => own.delete(lockName));
  });
}

export const tabOwnership = {
  async claim(name: string, owner: Owner): Promise<Ownership | null> {
    mustGiveWay ??= Boolean(replaced.get());
    replaced.set(null);
    mustGiveWay &&= await isSuccessorThere();
    if (mustGiveWay) {
      return null;
    }
    const signal = AbortSignal.timeout(goodbye);
    try {
      return await hold(prefix + name, owner, { signal });
    } catch (error) {
      if (signal.aborted) {
        return null;
      }
      throw error;
    }
  },

  async take(name: string, owner: Owner): Promise<Ownership> {
    const lockName = prefix + name;
    const request = new BroadcastChannel(lockName);
    request.postMessage('hand over');
    try {
      return await hold(lockName, owner, { signal: AbortSignal.timeout(patience) }).catch(() => hold(lockName, owner, { steal: true }));
    } finally {
      request.close();
    }
  },

  isElsewhere,
};
