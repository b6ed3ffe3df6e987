import { Database, type Recorder } from './database';
import { convert } from './store/convert';
import { Store } from './store/store';
import { type DatabaseConfiguration, type ObjectSchema } from './types';

/** The content of a database file, or of one that is about to be written. */
export interface Content {
  store: Store;
  schema: readonly ObjectSchema[];
  schemaVersion: number;
}

const nowhere: Recorder = {
  isTaken: false,
  record: () => undefined,
  flush: () => Promise.resolve(),
  forgetDeleted: () => Promise.resolve(),
  copyTo: () => Promise.reject(new Error('A database can’t be copied while it is upgraded.')),
  close: () => Promise.resolve(),
};

/** The new database while it is being upgraded. The whole upgrade is one transaction, so `write` doesn't start another one. */
class UpgradingDatabase extends Database {
  override write<R>(change: () => R): R {
    return change();
  }
}

function checkKeys(store: Store): void {
  for (const table of store.tables.values()) {
    const { key } = table;
    if (key && new Set(table.all().map((row) => row.get(key))).size < table.size) {
      throw new Error(`Several records of ${table.name} have the same key.`);
    }
  }
}

/** Returns the same records under a new schema. The old content stays unchanged. */
export function upgrade(old: Content, next: Omit<Content, 'store'>, { path, onMigration }: DatabaseConfiguration): Content {
  const store = new Store(next.schema);
  convert(old.store, store);
  if (next.schemaVersion > old.schemaVersion && onMigration) {
    store.allowsEqualKeys = true;
    store.begin();
    onMigration(
      new Database(old.store, undefined, path, old.schema, old.schemaVersion),
      new UpgradingDatabase(store, nowhere, path, next.schema, next.schemaVersion),
    );
    store.commit();
    store.allowsEqualKeys = false;
  }
  checkKeys(store);
  return { ...next, store };
}
