import { saveUnfinishedWork, saveEverything } from '../restart';
import { type Owner, type Ownership } from './types';

const owners = new Map<string, Owner>();

function own(name: string, owner: Owner): Ownership {
  owners.set(name, owner);
  return {
    release() {
      if (owners.get(name) === owner) {
        owners.delete(name);
      }
      return Promise.resolve();
    },
  };
}

/** For environments without tabs, such as tests: there is one owner in the process. */
export const processOwnership = {
  claim: (name: string, owner: Owner) => Promise.resolve(owners.has(name) ? null : own(name, owner)),
  async take(name: string, owner: Owner): Promise<Ownership> {
    const other = owners.get(name);
    if (other) {
      await saveUnfinishedWork();
      await saveEverything();
      owners.delete(name);
      other.onLost();
    }
    return own(name, owner);
  },
  isElsewhere: () => Promise.resolve(false),
};
