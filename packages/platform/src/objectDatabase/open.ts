import { FileEnd, files } from '../files';
import { isOwnedElsewhere } from '../ownership';
import { Database } from './database';
import { DatabaseFile } from './file/databaseFile';
import { readDatabase, type Reading } from './file/read';
import { headerSize, masterKey, Seal } from './file/seal';
import { complete, removeUnfinished, writeWhole } from './file/tail';
import { DatabaseOpenError, openErrorOf } from './openError';
import { Store } from './store/store';
import { type DatabaseConfiguration, type ObjectDatabase } from './types';
import { type Content, upgrade } from './upgrade';

async function sealOf(file: Uint8Array, key: CryptoKey): Promise<Seal> {
  const seal = await Seal.of(file, key);
  if (typeof seal === 'string') {
    throw new DatabaseOpenError(seal);
  }
  return seal;
}

async function read(path: string, key: CryptoKey): Promise<Reading | undefined> {
  try {
    if (!(await files.exists(path))) {
      return undefined;
    }
    // Checks the key with the beginning of the file. If the key is wrong, a long file needn't be read, and a tab that has it open keeps it.
    await sealOf(await files.readRange(path, headerSize, 0), key);
    const opened = await FileEnd.open(path);
    // The previous owner may have replaced the file in the meantime, so its beginning is checked again.
    return opened && (await readDatabase(opened.end, opened.content, await sealOf(opened.content, key)));
  } catch (error) {
    throw openErrorOf(error);
  }
}

/** Returns the content under the wanted schema. This is the same object if no upgrade is needed. */
function upgraded(old: Content, configuration: DatabaseConfiguration): Content {
  const { schema = old.schema, schemaVersion = old.schemaVersion } = configuration;
  if (old.schemaVersion > schemaVersion) {
    throw new DatabaseOpenError('newer-schema');
  }
  if (old.schemaVersion === schemaVersion && JSON.stringify(old.schema) === JSON.stringify(schema)) {
    return old;
  }
  try {
    return upgrade(old, { schema, schemaVersion }, configuration);
  } catch (error) {
    throw new DatabaseOpenError('migration-failed', error);
  }
}

/** The path at which a damaged file is kept. It is never overwritten, because somebody may be able to recover more of it. */
const damagedPath = (path: string) => `${path}.damaged.${new Date().toISOString().replace(/[:.]/g, '-')}`;

/** Opens a database or creates it. If that fails, rejects with a `DatabaseOpenError` and leaves the file unchanged. */
export async function openObjectDatabase(configuration: DatabaseConfiguration): Promise<ObjectDatabase> {
  const { path, encryptionKey, schema = [], schemaVersion = 0, onWriteFailed = () => undefined } = configuration;
  if (encryptionKey && encryptionKey.length !== 64) {
    throw new TypeError('The key of a database has 64 bytes.');
  }
  if (await isOwnedElsewhere()) {
    throw new DatabaseOpenError('in-use');
  }
  const key = await masterKey(encryptionKey);
  let reading = await read(path, key);
  let damagedFile: string | null = null;
  const content = reading ? upgraded(reading.content, configuration) : { store: new Store(schema), schema, schemaVersion };
  if (content !== reading?.content || reading.isDamaged) {
    try {
      damagedFile = reading?.isDamaged ? damagedPath(path) : null;
      await complete(await writeWhole(path, key, content), [], path, damagedFile ?? undefined);
    } catch (error) {
      throw openErrorOf(error);
    }
    reading = await read(path, key);
  }
  if (!reading) {
    throw new DatabaseOpenError('unreadable');
  }
  await removeUnfinished(path);
  const { store, schema: types, schemaVersion: version } = reading.content;
  const file = new DatabaseFile(reading, key, onWriteFailed);
  return new Database(store, file, path, types, version, damagedFile);
}
