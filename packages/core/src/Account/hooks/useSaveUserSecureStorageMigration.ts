import { Storage } from '@kelvo/storage';
import { useEffect } from 'react';

import { AuthApi } from '../../Api';

async function report() {
  if (await Storage.isMigrationCompleted()) {
    await AuthApi.patchMetadata({ secureStorageV2MigrationCompleted: true });
  }
}

/** Tells the server that this device keeps its secrets in the new store. */
export function useSaveUserSecureStorageMigration(): void {
  useEffect(() => {
    report().catch(() => undefined); // said again the next time
  }, []);
}
