import { databaseSchema } from '../databaseSchema';
import { localDatabase } from '../localDatabase';
import { AccountInfo, mapAccountInfoToRealmAccountInfo } from './AccountInfo';
import { type PersonalRecords, returnRecords, takeRecords } from './personalRecords';
import { holdsSomething, readWaitingWork, type WaitingWork } from './waitingWork';

/** What must be kept for a user who leaves the device, besides the database records. */
export interface Luggage extends Pick<WaitingWork, 'slices' | 'keys'> {
  /** The names of the account's fields with changes that are not uploaded yet. */
  changedFields?: readonly string[];
  /** File names without extensions. The files themselves stay in their folders. */
  files?: readonly string[];
}

const onlyOnDevice = ['favouriteRecipesId', 'foodItemRecentlyUsedIds'];

/** The username of the journal's owner. Without one, the journal belongs to the next user who signs in. */
export const getJournalOwner = (): string | null | undefined => localDatabase.objects('AccountInfo')[0]?.username;

const storedWork = (username: string) => localDatabase.objectForPrimaryKey('UnsentWork', username);

function fieldsOf(account: AccountInfo, names: readonly string[]): Partial<AccountInfo> {
  return Object.fromEntries(Object.entries(mapAccountInfoToRealmAccountInfo(account)).filter(([name]) => names.includes(name)));
}

/** Keeps what the leaving user needs later and removes the rest. Must be called inside a write transaction. */
function leave(username: string, personal: PersonalRecords, { changedFields = [], files = [], ...elsewhere }: Luggage): void {
  const [account] = localDatabase.objects('AccountInfo');
  const work: WaitingWork = {
    ...elsewhere,
    account: account && fieldsOf(account, changedFields),
    accountHere: account && fieldsOf(account, onlyOnDevice),
    ...takeRecords(personal),
  };
  const unfinished = storedWork(username);
  if (unfinished) {
    // The last handover to this user was interrupted. The user has changed nothing since, and slices, keys and files may still belong to
    // the previous user. So the data kept earlier stays as it is, and `work` is ignored.
    if (!holdsSomething(JSON.parse(unfinished.records))) {
      localDatabase.delete(unfinished);
    }
  } else if (holdsSomething(work) || files.length > 0) {
    localDatabase.create('UnsentWork', { username, records: JSON.stringify(work), photos: files });
  }
  localDatabase.deleteAll('AccountInfo');
}

/**
 * Makes the user who has signed in the owner of the journal on this device. The former user's records are removed in one transaction;
 * only data that the server doesn't have is kept for that user.
 */
export function takeOverJournal(username: string, personal: PersonalRecords, luggage: Luggage = {}): void {
  const formerUser = getJournalOwner();
  if (formerUser === username) {
    return;
  }
  localDatabase.write(() => {
    if (formerUser) {
      leave(formerUser, personal, luggage);
    }
    const own = storedWork(username);
    const { account, accountHere, ...records } = own ? readWaitingWork(own.records) : {};
    returnRecords(records);
    const { realmIdString } = localDatabase.objects('AccountInfo')[0] ?? localDatabase.create('AccountInfo', new AccountInfo());
    localDatabase.create('AccountInfo', { ...accountHere, ...account, realmIdString, username }, 'all');
    if (formerUser && !own) {
      localDatabase.create('UnsentWork', { username });
    }
  });
  if (formerUser) {
    void localDatabase.forgetDeleted();
  }
}

/**
 * The data kept for the current owner, until `endHandover` is called. While it exists, slices, keys and files still have to be restored
 * from it, also after a crash. `undefined` when no handover is pending.
 */
export function getUnfinishedHandover(): WaitingWork | undefined {
  const own = storedWork(getJournalOwner() ?? '');
  return own ? readWaitingWork(own.records) : undefined;
}

const forgetOwnWork = () => {
  localDatabase.delete(localDatabase.objects('UnsentWork').filtered('username == $0', getJournalOwner() ?? ''));
};

export const endHandover = (): void => localDatabase.write(forgetOwnWork);

/** The names, without extensions, of all files that are kept for users who have not got them back yet. */
export const getWaitingFiles = (): string[] =>
  localDatabase
    .objects('UnsentWork')
    .map(({ photos }) => [...photos])
    .flat();

/** Deletes everything except the data kept for other users. Resolves when the deleted data can no longer be read from the file. */
export async function deleteJournal(): Promise<void> {
  localDatabase.write(() => {
    forgetOwnWork();
    databaseSchema.filter(({ name }) => name !== 'UnsentWork').forEach(({ name }) => localDatabase.deleteAll(name));
  });
  await localDatabase.forgetDeleted();
}
