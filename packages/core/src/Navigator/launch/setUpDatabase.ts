import { dbCacheVersion, dbLocalVersionKey } from '@kelvo/app-config/constants';
import { updateLocalObjectItemDB } from '@kelvo/database';
import { documents, files } from '@kelvo/platform/files';
import { plainStore } from '@kelvo/platform/keyValueStore';

const UNITS = 'medication_units.json';

/** A new version of the app may know more units, so they are loaded at every start. */
export async function setUpDatabase(): Promise<void> {
  await files.copyAsset(UNITS, `${documents}/${UNITS}`);
  await updateLocalObjectItemDB();
  await plainStore.set(dbLocalVersionKey, String(dbCacheVersion));
}
