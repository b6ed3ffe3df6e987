import { databaseSchema } from '../databaseSchema';
import { localDatabase } from '../localDatabase';
import { AccountInfo, mapAccountInfoToRealmAccountInfo } from './AccountInfo';
import { type PersonalRecords, returnRecords, takeRecords } from './personalRecords';
import { holdsSomething, readWaitingWork, type WaitingWork } from './waitingWork';

/** What has to wait for a user who leaves, beside his records. */
export interface Luggage extends Pick<WaitingWork, 'slices' | 'keys'> {
  /** The names of what he had changed of his account and not sent. */
  changedFields?: readonly string[];
  /** The names of files, without endings. They stay where they are. */
  files?: readonly string[];
}

const onlyOnDevice = ['favouriteRecipesId', 'foodItemRecentlyUsedIds'];

/** Whose journal is on this device. Without a name it belongs to whoever signs in. */
export const getJournalOwner = (): string | null | undefined => localDatabase.objects('AccountInfo')[0]?.username;

const storedWork = (username: string) => localDatabase.objectForPrimaryKey('UnsentWork', username);

function fieldsOf(account: AccountInfo, names: readonly string[]): Partial<AccountInfo> {
  return Object.fromEntries(Object.entries(mapAccountInfoToRealmAccountInfo(account)).filter(([name]) => names.includes(name)));
}

/** Inside a write. */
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
    // His takeover was cut off. He did nothing since, and what is elsewhere on the device may still be his predecessor's.
    if (!holdsSomething(JSON.parse(unfinished.records))) {
      localDatabase.delete(unfinished);
    }
  } else if (holdsSomething(work) || files.length > 0) {
    localDatabase.create('UnsentWork', { username, records: JSON.stringify(work), photos: files });
  }
  localDatabase.deleteAll('AccountInfo');
}

/**
 * Makes the journal on this device that of a user who has signed in. The former user's records go, all at once, and only what
 * the server doesn't have of him waits here.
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
 * What waited for the user whose journal this is now, as long as the rest of the device has not been handed over to him: also
 * after a crash. `endHandover` says that it is done.
 */
export function getUnfinishedHandover(): WaitingWork | undefined {
  const own = storedWork(getJournalOwner() ?? '');
  return own ? readWaitingWork(own.records) : undefined;
}

const forgetOwnWork = () => {
  localDatabase.delete(localDatabase.objects('UnsentWork').filtered('username == $0', getJournalOwner() ?? ''));
};

export const endHandover = (): void => localDatabase.write(forgetOwnWork);

/** The names of the files that wait for somebody. */
export const getWaitingFiles = (): string[] =>
  localDatabase
    .objects('UnsentWork')
    .map(({ photos }) => [...photos])
    .flat();

/** Empties the database but for what waits for other users. Resolves when nothing else can be read from its file. */
export async function deleteJournal(): Promise<void> {
  localDatabase.write(() => {
    forgetOwnWork();
    databaseSchema.filter(({ name }) => name !== 'UnsentWork').forEach(({ name }) => localDatabase.deleteAll(name));
  });
  await localDatabase.forgetDeleted();
}
