export { initializeEncryption, migrateIfNeeded } from './conversion';
export { clearEncryptionKey, getEncryptionKey, getEncryptionKeySync } from './databaseKey';
export { REALM_PATH } from './paths';
