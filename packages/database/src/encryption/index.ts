export { initializeEncryption, migrateIfNeeded } from './conversion';
export { clearEncryptionKey, DatabaseKeyError, getEncryptionKey, getEncryptionKeySync } from './databaseKey';
export { REALM_PATH } from './paths';
