import { ACCOUNT_RESTORATION_TOKEN, persistStoreKey, PREV_NICKNAME, PROGRAM_TYPE } from '@kelvo/app-config/constants';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { deleteJournal } from '@kelvo/database';
import { REALM_PATH } from '@kelvo/database/encryption';
import { getImageDirectoryPath } from '@kelvo/database/photos';
import { caches, documents, files, temporary } from '@kelvo/platform/files';
import { olderEncryptedStore, plainStore } from '@kelvo/platform/keyValueStore';
import { notifications } from '@kelvo/platform/notifications';
import { quickActions } from '@kelvo/platform/quickActions';
import { finishBeforeRestart } from '@kelvo/platform/restart';
import { PersistedStoreUtil } from '@kelvo/storage';

import { clearDeviceKey, clearTokens } from '../../Api';
import { persistor, removePersonalFiles, waitingFiles } from '../../Store';

/**
 * The open database, its successor while it is being compacted, and the folder of the photos. Their content goes by itself,
 * but for what waits for other users of this device.
 */
const keptFiles = new Set([REALM_PATH, `${REALM_PATH}.new`, getImageDirectoryPath().replace(/\/$/, '')]);
const furtherValues = [PREV_NICKNAME, PROGRAM_TYPE, ACCOUNT_RESTORATION_TOKEN, persistStoreKey.preferedProvider];

/** Photos, media, exports, and copies of the database. */
async function removeFiles(folder: string) {
  const isWaiting = waitingFiles();
  const found = await files.list(folder);
  await Promise.all(found.filter((file) => !keptFiles.has(file.path) && !isWaiting(file)).map(({ path }) => files.unlink(path)));
}

async function removeSlices() {
  await persistor.flush(); // a change on its way to the disk would arrive after the removal
  await Promise.all((await olderEncryptedStore.keys()).map(olderEncryptedStore.remove));
}

const steps: Record<string, () => unknown> = {
  wipeSession: () => clearTokens(false),
  wipeDeviceKey: () => clearDeviceKey(false),
  wipeRecords: deleteJournal,
  wipePhotos: removePersonalFiles,
  wipeFiles: () => Promise.all([documents, caches, temporary].map(removeFiles)),
  wipeSecureValues: () => Promise.all(furtherValues.map(PersistedStoreUtil.removeSecureItem)),
  wipeNotifications: () => notifications.forgetAllNotifications(),
  wipeSlices: removeSlices,
  wipeFlags: () => plainStore.clear(),
};

/** Each step runs, whatever becomes of the others: what is left of one must not save the rest. */
async function runAll(): Promise<void> {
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
export function wipeDevice(): Promise<void> {
  quickActions.clear();
  persistor.pause(); // else the slices are written again while they are removed
  // Twice, because downloads that were under way may still have stored something.
  return finishBeforeRestart(runAll().then(runAll));
}
