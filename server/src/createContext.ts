import { randomInt } from 'node:crypto';
import { rmSync } from 'node:fs';
import path from 'node:path';

import { requireSession } from './accounts';
import { type Account } from './accounts/accountTypes';
import { type CodeUse, type Collection, type ServerContext } from './context';
import { Refusal } from './http/refusal';
import { addMessage } from './inbox';
import { allergiesInFilters } from './recipes';
import { type Store } from './state/store';

interface Settings {
  dataFolder: string;
  codes: Partial<Record<CodeUse, string>>;
  now: () => Date;
}

/** The name of the document that holds the account itself. Features store theirs under their own names. */
const ACCOUNT = 'account';
const NOBODY = '';

export const photoFolders = (dataFolder: string): string => path.join(dataFolder, 'accounts');

export function createContext(store: Store, { dataFolder, codes, now }: Settings): ServerContext {
  const collection = <T extends { id: string }>(name: string): Collection<T> => ({
    get: (id) => (store.has(id, name) ? store.document<T>(id, name, () => ({}) as T) : undefined),
    find: (isMeant) => store.search(name, isMeant).next().value,
    all: (isMeant = () => true) => [...store.search(name, isMeant)],
    add: (one) => void store.document(one.id, name, () => one),
    delete: ({ id }) => store.forget(id),
  });
  /** Throws when the account has been deleted: an upload that is still in progress must not store data for it again. */
  const ownerOf = ({ id }: Account) => {
    if (!store.has(id, ACCOUNT)) {
      throw new Refusal(401, { detail: 'This account was deleted.' });
    }
    return id;
  };

  const context: ServerContext = {
    now,
    account: (c) => requireSession(context, c).account,
    accounts: collection<Account>(ACCOUNT),
    collection,
    state: (feature, initial) => store.document(NOBODY, feature, initial),
    personal: (account, feature, initial) => store.document(ownerOf(account), feature, initial),
    records: (account, name, momentOf) => store.records(account ? ownerOf(account) : NOBODY, name, momentOf),
    allergiesInFilters: (account) => allergiesInFilters(context, account),
    personalParts({ id }) {
      const { [ACCOUNT]: _, ...parts } = store.documentsOf(id);
      return parts;
    },
    personalFolder: ({ id }) => path.join(photoFolders(dataFolder), id),
    forget(account) {
      store.forget(account.id);
      // Only once the deletion is on disk: if it can't be written, the account still exists and needs its photos.
      store.afterwards(() => rmSync(context.personalFolder(account), { recursive: true, force: true }));
    },
    send: (message) => addMessage(context, message),
    code: (use) => codes[use] ?? String(randomInt(1_000_000)).padStart(6, '0'),
  };
  return context;
}
