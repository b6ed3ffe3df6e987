import { Storage } from '@kelvo/storage';
import { useEffect } from 'react';

import { AuthApi } from '../../Api';

async function report() {
  if (await Storage.isMigrationCompleted()) {
    await AuthApi.patchMetadata({ secureStorageV2MigrationCompleted: true });
  }
}

/** Tells the server when this device has migrated to the new secure storage. */
export function useSaveUserSecureStorageMigration(): void {
  useEffect(() => {
    report().catch(() => undefined); // retried when the hook is next mounted
  }, []);
}
