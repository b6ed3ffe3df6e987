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

/** The one account record on this device. Nothing else writes it. */
export const AccountInfoService = {
  get: (): AccountInfo | undefined => guarded('getAccountInfo', plain),

  /** A change made on this device: it waits for upload. The e-mail changes only through the server. */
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
   * What the server says. Favourite recipes live on the device alone, and what was changed here since the server last heard
   * from us is newer than its answer.
   */
  synchronize: (metadata: ServerMetadata, changedFields: readonly string[] = []): AccountInfo | undefined =>
    guarded('synchronizeAccountInfo', () => {
      const stored = storedAccount();
      const server: ServerMetadata = Object.fromEntries(Object.entries(metadata).filter(([name]) => !changedFields.includes(name)));
      const localMoment = stored.timestampLastModified?.getTime() ?? nowMs();
      const serverMoment = server.timestampLastModified ? new Date(server.timestampLastModified).getTime() : nowMs();
      const own = ['favouriteRecipesId', 'realmIdString', 'password'];
      const fields = Object.fromEntries(
        Object.entries(server).filter(([name, value]) => !own.includes(name) && !(name === 'favouriteFoodItems' && !value)),
      );
      return write({
        ...(fields as AccountChanges),
        realmIdString: stored.realmIdString,
        username: stored.username || server.username, // says whose journal this is: an answer that comes late must not change that
        // Without a zone the account would be completed and uploaded again and again.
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
