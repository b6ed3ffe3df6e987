import { keepUnfinished, saveEverything } from '../restart';
import { type Owner, type Ownership } from './types';

const prefix = 'kelvo.owner.';

/** A tab that sleeps in the background answers nobody. */
const patience = 5000;

/** A page that was just closed or reloaded still writes its last, and goes. */
const goodbye = 1000;

const own = new Set<string>();

/** Rejects when the signal ends the waiting. */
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
    /** The lock goes with the page, so that what it still writes while it closes comes before the other tab reads. */
    const lose = () => {
      if (requests) {
        requests.close();
        requests = undefined;
        owner.onLost();
      }
    };
    const held = () => {
      own.add(lockName);
      requests = new BroadcastChannel(lockName);
      requests.onmessage = () => void keepUnfinished().then(saveEverything).then(lose);
      resolve({ release });
      return new Promise<void>((ended) => {
        end = ended;
      });
    };
    const holding = navigator.locks
      .request(lockName, options, held)
      .catch((error: unknown) => {
        reject(error);
        // Another tab took the lock by force while this one slept: what is there now is no longer for this one to write over.
        lose();
      })
      .finally(() => own.delete(lockName));
  });
}

export const tabOwnership = {
  async claim(name: string, owner: Owner): Promise<Ownership | null> {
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

  async isElsewhere(): Promise<boolean> {
    const { held = [] } = await navigator.locks.query();
    return held.some(({ name = '' }) => name.startsWith(prefix) && !own.has(name));
  },
};
