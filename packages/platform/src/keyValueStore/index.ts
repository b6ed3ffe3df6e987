export { type EncryptedStore, type EncryptedStoreOptions, openEncryptedStore } from './encryptedStore';
export { olderEncryptedStore } from './olderEncryptedStore';
export { plainStore } from './plainStore';
