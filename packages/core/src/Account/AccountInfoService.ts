import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { AccountInfo, localDatabase, mapAccountInfoToRealmAccountInfo } from '@kelvo/database';
import { now, nowMs } from '@kelvo/platform/clock';
import { timeZone } from '@kelvo/platform/device';

import { type ServerMetadata } from '../Api';

type AccountChanges = Partial<AccountInfo>;

function guarded<T>(step: string, work: () => T): T | undefined {
  try {
    return work();
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step } });
    return undefined;
  }
}

function storedAccount() {
  const [first] = localDatabase.objects('AccountInfo');
  return first ?? localDatabase.write(() => localDatabase.create('AccountInfo', new AccountInfo()));
}

const plain = (): AccountInfo => mapAccountInfoToRealmAccountInfo(storedAccount());

function write(values: AccountChanges & { realmIdString: string }): AccountInfo {
  localDatabase.write(() => localDatabase.create('AccountInfo', values, 'all'));
  return plain();
}

/** Reads and writes the only account record on this device. Only `takeOverJournal` also writes it, when another user signs in. */
export const AccountInfoService = {
  get: (): AccountInfo | undefined => guarded('getAccountInfo', plain),

  /** Stores a change made on this device and marks it for upload. Ignores the e-mail address, which only the server can change. */
  update: (changes: AccountChanges): AccountInfo | undefined =>
    guarded('updateAccountInfo', () => {
      const { realmIdString, email, timezone } = storedAccount();
      return write({
        ...changes,
        ...('sex' in changes ? { sex: changes.sex || null } : {}),
        realmIdString,
        email,
        timezone: timeZone() || timezone,
        timestampLastModified: now(),
        needsSync: true,
      });
    }),

  /**
   * Stores the server's record, except favourite recipes and recently used foods, which exist only on this device, and `changedFields`,
   * which were changed here and not uploaded yet.
   */
  synchronize: (metadata: ServerMetadata, changedFields: readonly string[] = []): AccountInfo | undefined =>
    guarded('synchronizeAccountInfo', () => {
      const stored = storedAccount();
      const server: ServerMetadata = Object.fromEntries(Object.entries(metadata).filter(([name]) => !changedFields.includes(name)));
      const localMoment = stored.timestampLastModified?.getTime() ?? nowMs();
      const serverMoment = server.timestampLastModified ? new Date(server.timestampLastModified).getTime() : nowMs();
      const own = ['favouriteRecipesId', 'foodItemRecentlyUsedIds', 'realmIdString', 'password'];
      const fields = Object.fromEntries(
        Object.entries(server).filter(([name, value]) => !own.includes(name) && !(name === 'favouriteFoodItems' && !value)),
      );
      return write({
        ...(fields as AccountChanges),
        realmIdString: stored.realmIdString,
        username: stored.username || server.username, // names the journal's owner, so a late answer must not change it
        // Without a stored time zone, the app would upload it again and again.
        timezone: server.timezone || stored.timezone,
        unverifiedEmail: server.email === stored.unverifiedEmail ? '' : stored.unverifiedEmail,
        needsSync: localMoment !== serverMoment,
        birthdate: server.birthdate || stored.birthdate,
        country: server.country || stored.country,
      });
    }),

  destroyAll: (): boolean =>
    guarded('destroyAccountInfo', () => {
      localDatabase.write(() => {
        localDatabase.deleteAll('AccountInfo');
      });
      return true;
    }) ?? false,

  getOnboardingDoneOnDate: (): Date | undefined =>
    guarded('getOnboardingDoneOnDate', () => storedAccount().onboardingDoneOnDate ?? undefined),
};
