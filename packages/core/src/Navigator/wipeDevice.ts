import { PREV_NICKNAME, PROGRAM_TYPE, programFilesPath, userProfileImagePath } from '@kelvo/app-config/constants';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase } from '@kelvo/database';
import { documents, files } from '@kelvo/platform/files';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { quickActions } from '@kelvo/platform/quickActions';
import { PersistedStoreUtil } from '@kelvo/storage';

import { clearDeviceKey, clearTokens } from '../Api';
import { persistor } from '../Store';

const BACKUP = 'kelvo.realm.backup.';

async function removeFile(path: string | null) {
  if (path && (await files.exists(path))) {
    await files.unlink(path);
  }
}

async function removeBackups() {
  const found = await files.list(documents);
  await Promise.all(found.filter(({ name }) => name.startsWith(BACKUP)).map(({ path }) => files.unlink(path)));
}

/** Each of them runs, whatever becomes of the others: what is left of one must not save the rest. */
async function runAll(steps: Record<string, () => unknown>): Promise<void> {
  const tasks = Object.entries(steps).map(async ([step, run]) => {
    try {
      await run();
    } catch (error) {
      SentryUtil.captureException(error, { extra: { step } });
    }
  });
  await Promise.all(tasks);
}

/** Removes everything of the user. The empty database file and the keys of this device stay. */
export async function wipeDevice(): Promise<void> {
  quickActions.clear();
  persistor.pause(); // else the slices are written again while they are removed
  await runAll({
    wipeRecords: () => {
      localDatabase.write(() => {
        localDatabase.deleteAll();
      });
    },
    wipePhotos: () => removeFile(`${documents}/mealItemImages`),
    wipeMedia: () => removeFile(programFilesPath.replace(/\/$/, '')),
    wipeProfilePicture: async () => removeFile(await plainStore.get(userProfileImagePath)),
    wipeBackups: removeBackups,
    wipeSession: () => clearTokens(false),
    wipeDeviceKey: () => clearDeviceKey(false),
    wipeNames: () => Promise.all([PREV_NICKNAME, PROGRAM_TYPE].map((key) => PersistedStoreUtil.removeSecureItem(key))),
    wipeSlices: () => persistor.purge(),
  });
  await runAll({ wipeFlags: () => plainStore.clear(), wipeSlices: () => persistor.purge() });
}
