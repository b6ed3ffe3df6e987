import { Database } from './database';
import { DatabaseOpenError } from './openError';
import { Store } from './store/store';
import { type DatabaseConfiguration, type ObjectDatabase } from './types';
import { type Content, upgrade } from './upgrade';

// TODO: the file. Until then the content lives as long as the page.
const contents = new Map<string, Content>();

export async function openObjectDatabase(configuration: DatabaseConfiguration): Promise<ObjectDatabase> {
  const { path } = configuration;
  const old = contents.get(path);
  const schema = configuration.schema ?? old?.schema ?? [];
  const schemaVersion = configuration.schemaVersion ?? old?.schemaVersion ?? 0;
  if (old && old.schemaVersion > schemaVersion) {
    throw new DatabaseOpenError('newer-schema');
  }
  let content = old ?? { store: new Store(schema), schema, schemaVersion };
  if (old && (old.schemaVersion < schemaVersion || JSON.stringify(old.schema) !== JSON.stringify(schema))) {
    try {
      content = upgrade(old, { schema, schemaVersion }, configuration);
    } catch (error) {
      throw new DatabaseOpenError('migration-failed', error);
    }
  }
  contents.set(path, content);
  const nowhere = {
    record: () => undefined,
    flush: () => Promise.resolve(),
    copyTo: () => Promise.resolve(),
    close: () => Promise.resolve(),
  };
  return Promise.resolve(new Database(content.store, nowhere, path, schema, schemaVersion));
}
