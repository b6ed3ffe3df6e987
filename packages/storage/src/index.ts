export { migrateFromLegacyStorage, PersistedStoreUtil, Storage } from './Storage';
export type { StorageOptions } from './Storage';
