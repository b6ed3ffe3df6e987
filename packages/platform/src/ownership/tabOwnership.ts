import { tabMark } from '../browserStore';
import { keepUnfinished, saveEverything } from '../restart';
import { type Owner, type Ownership } from './types';

const prefix = 'kelvo.owner.';

/** A tab that sleeps in the background answers nobody. */
const patience = 5000;

/** A page that was just closed or reloaded still writes its last, and goes. */
const goodbye = 1000;

/** Whoever took over may start anew at once, because he found an update. */
const successorsStart = 4000;

const own = new Set<string>();

/** Another tab has ended the last run of this one. */
const replaced = tabMark<'yes'>('kelvo.replaced');
let mustGiveWay: boolean | undefined;

async function isElsewhere(): Promise<boolean> {
  const { held = [] } = await navigator.locks.query();
  return held.some(({ name = '' }) => name.startsWith(prefix) && !own.has(name));
}

/** A tab that has to give way must not push back in while the other one loads. */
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
        replaced.set('yes');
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
