import { databaseSchema } from '../databaseSchema';
import { localDatabase } from '../localDatabase';
import { type RecordName } from '../recordTypes';
import { AccountInfo, mapAccountInfoToRealmAccountInfo } from './AccountInfo';
import { keepUnsentWork, restoreUnsentWork } from './unsentWork';

/** The rest, such as foods, recipes and articles, is the same for everybody. */
const personalTypes: readonly RecordName[] = [
  'AccountInfo',
  'TrackingData',
  'MealItem',
  'CustomTag',
  'CustomFoodItem',
  'MedicationCustom',
  'TrackingCategoryElement',
  'Reminder',
  'Feedback',
  'Activity',
  'SavedSymptom',
  'ChatMessage',
];

/** Who is signed in has no work waiting here, except while he takes over: then the names are those of his account's changes. */
function unfinishedHandover(username: string): string[] | undefined {
  const own = localDatabase.objectForPrimaryKey('UnsentWork', username);
  return own ? Object.keys((JSON.parse(own.records) as { account?: object }).account ?? {}) : undefined;
}

function changesOf(account: AccountInfo, names: readonly string[]): Partial<AccountInfo> {
  return Object.fromEntries(Object.entries(mapAccountInfoToRealmAccountInfo(account)).filter(([name]) => names.includes(name)));
}

/** Inside a write. */
function leave(username: string, account: AccountInfo, changedFields: readonly string[]): void {
  const changes = changesOf(account, unfinishedHandover(username) ?? changedFields);
  localDatabase.delete(localDatabase.objects('UnsentWork').filtered('username == $0', username));
  keepUnsentWork(username, changes);
  personalTypes.forEach(localDatabase.deleteAll);
  for (const article of localDatabase.objects('Article').filtered('progress != 0')) {
    article.progress = 0;
  }
}

/**
 * Makes the journal on this device that of a user who has signed in. It is the one of the account whose `username` is
 * stored; without a name it belongs to whoever comes. The former user's records go, all at once, and only what he has not
 * sent yet waits for him: `changedFields` names what he had changed of his account.
 *
 * Answers as long as other things on the device are still the former user's, also after a crash: with the names of what the
 * new one had changed of his account when he left. `endHandover` says that it is done.
 */
export function takeOverJournal(username: string, changedFields: readonly string[] = []): string[] | undefined {
  const [account] = localDatabase.objects('AccountInfo');
  const formerUser = account?.username;
  if (formerUser !== username) {
    localDatabase.write(() => {
      if (formerUser) {
        leave(formerUser, account, changedFields);
      }
      const own = localDatabase.objectForPrimaryKey('UnsentWork', username);
      const changes = own ? restoreUnsentWork(own.records) : {};
      const { realmIdString } = localDatabase.objects('AccountInfo')[0] ?? localDatabase.create('AccountInfo', new AccountInfo());
      localDatabase.create('AccountInfo', { ...changes, realmIdString, username }, 'all');
      if (formerUser && !own) {
        localDatabase.create('UnsentWork', { username });
      }
    });
  }
  return unfinishedHandover(username);
}

export function endHandover(username: string): void {
  localDatabase.write(() => localDatabase.delete(localDatabase.objects('UnsentWork').filtered('username == $0', username)));
}

/** Empties the database but for what other users have not sent yet. */
export function deleteJournal(): void {
  localDatabase.write(() => {
    databaseSchema.filter(({ name }) => name !== 'UnsentWork').forEach(({ name }) => localDatabase.deleteAll(name));
  });
}
