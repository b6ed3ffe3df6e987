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
import { persistor, removePersonalFiles, createWaitingFileFilter } from '../../Store';

/**
 * `removeFiles` skips these: the open database, its new file while it is being compacted, and the photo folder. Other steps empty them,
 * except for data that is kept for other users of this device.
 */
const keptFiles = new Set([REALM_PATH, `${REALM_PATH}.new`, getImageDirectoryPath().replace(/\/$/, '')]);
const furtherValues = [PREV_NICKNAME, PROGRAM_TYPE, ACCOUNT_RESTORATION_TOKEN, persistStoreKey.preferedProvider];

/** Deletes photos, media, exports and database copies in the folder, except files that are kept for other users. */
async function removeFiles(folder: string) {
  const isWaiting = createWaitingFileFilter();
  const found = await files.list(folder);
  await Promise.all(found.filter((file) => !keptFiles.has(file.path) && !isWaiting(file)).map(({ path }) => files.unlink(path)));
}

async function removeSlices() {
  await persistor.flush(); // a pending write would otherwise store a slice again after its removal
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

/** Runs every step even if others fail: one failure must not leave the rest of the data on the device. */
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

/** Removes all data of the user. The empty database file and this device's encryption keys stay. */
export function wipeDevice(): Promise<void> {
  quickActions.clear();
  persistor.pause(); // else the slices are written again while they are removed
  // Twice, because downloads that were under way may still have stored something.
  return finishBeforeRestart(runAll().then(runAll));
}
