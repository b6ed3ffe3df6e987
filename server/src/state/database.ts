import { chmodSync, mkdirSync } from 'node:fs';
import path from 'node:path';

import Database from 'libsql';

/** A stored text with the names by which it is found. A record is deleted when its `text` is null. */
export interface Row {
  /** The id of an account or, for example, a sign-up; '' when the text belongs to nobody. */
  owner: string;
  name: string;
  /** The record's key. Omitted for a document: an owner has only one of each name. */
  key?: string;
  /** When the record happened, as ISO string. Omitted or null when it isn't looked up by time. */
  moment?: string | null;
  text: string | null;
}

/** Selects some of an owner's records without reading the others. Set only one of the two. */
export interface Filter {
  /** The earliest moment, as ISO string. */
  since?: string;
  /** A part of the record's JSON text. */
  containing?: string;
}

export interface StoredDocument {
  owner: string;
  name: string;
  text: string;
}

export interface DatabaseFile {
  /** The documents of this owner, or all documents when `owner` is omitted. */
  readonly documents: (owner?: string) => StoredDocument[];
  readonly record: (owner: string, name: string, key: string) => string | undefined;
  /** Reads the records while they are looped over. Don't read others before the end of the loop, and don't leave it early. */
  readonly records: (owner: string, name: string, filter: Filter) => Iterable<[key: string, text: string]>;
  /** The number of records with a moment, and the texts of those between two positions, sorted from the latest to the oldest. */
  readonly latest: (owner: string, name: string, from: number, to: number) => { length: number; texts: string[] };
  readonly keys: (owner: string, name: string, before: string) => string[];
  /** Deletes everything of the forgotten owners, then writes the rows, in one transaction. Throws when the disk refuses it. */
  readonly write: (forgotten: Iterable<string>, rows: Iterable<Row>) => void;
  /**
   * Removes the copies that are left of deleted and changed records: in the write-ahead log, and in the free space of pages, where
   * `secure_delete` misses what SQLite has moved. Rewrites the whole database, and blocks the server meanwhile.
   */
  readonly removeLeftovers: () => void;
  readonly close: () => void;
}

/** `secure_delete` overwrites deleted data, because they are about illnesses. */
const SETTINGS = `
  PRAGMA journal_mode = wal;
  PRAGMA synchronous = full;
  PRAGMA secure_delete = on;
  BEGIN;
  CREATE TABLE IF NOT EXISTS documents (owner TEXT, name TEXT, text TEXT NOT NULL, PRIMARY KEY (owner, name)) WITHOUT ROWID;
  CREATE TABLE IF NOT EXISTS records (owner TEXT, name TEXT, key TEXT, moment TEXT, text TEXT NOT NULL, PRIMARY KEY (owner, name, key))
    WITHOUT ROWID;
  CREATE INDEX IF NOT EXISTS moments ON records (owner, name, moment) WHERE moment IS NOT NULL;
  COMMIT;
`;

/**
 * The newest version of the tables that this server knows. When a change to them would let older servers damage the data, raise this
 * number and write it into the file as `PRAGMA user_version`: older servers then refuse the file.
 */
const LAYOUT = 0;

class LaterLayout extends Error {
  constructor(file: string) {
    super(`A later version has written ${file}. Start that one again: nothing is lost, and nothing was changed.`);
  }
}

function explained(error: Error, folder: string, file: string): Error {
  if (error instanceof LaterLayout) {
    return error;
  }
  return new Error(
    'code' in error && error.code === 'SQLITE_BUSY'
      ? `Another server uses ${folder}. Stop it, or set KELVO_DATA to another folder.`
      : `${file} cannot be read: ${error.message}. It stays as it is. Move ${folder} away to start with fresh demo data.`,
    { cause: error },
  );
}

export function openDatabase(folder: string): DatabaseFile {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  const file = path.join(folder, 'kelvo.db');
  // Temporary copies of the database must not lie elsewhere: only this disk may be encrypted. SQLite reads the variable when it first starts.
  process.env.SQLITE_TMPDIR ??= folder;
  const database = new Database(file);
  /** Releases the lock and closes the database. `close` alone would keep the lock until the prepared statements are garbage-collected. */
  const letGo = (before = '') => {
    try {
      database.exec(`${before} PRAGMA locking_mode = normal; SELECT 1 FROM sqlite_schema`);
    } catch {
      // The disk may be full. Nothing is lost: all committed data are in the write-ahead log, which the next start reads.
    }
    database.close();
  };
  const atStart = <T>(work: () => T): T => {
    try {
      return work();
    } catch (error) {
      letGo();
      throw explained(error as Error, folder, file);
    }
  };
  atStart(() => {
    chmodSync(file, 0o600);
    // Locks out other servers. The operating system releases the lock when the process ends, even if it is killed.
    // Must come before the first read: without the lock, SQLite needs one more file to read the log, which a full disk refuses.
    database.exec('PRAGMA locking_mode = exclusive');
    const [layout] = database.prepare('PRAGMA user_version').raw().get() as [number];
    if (layout > LAYOUT) {
      throw new LaterLayout(file);
    }
    database.exec(SETTINGS);
  });
  // As arrays (`raw`), because the library adds a field of its own to rows that it returns as objects.
  const prepare = (command: string) => database.prepare(command).raw();
  const documents = prepare('SELECT owner, name, text FROM documents');
  const documentsOf = prepare('SELECT owner, name, text FROM documents WHERE owner = ?');
  const record = prepare('SELECT text FROM records WHERE owner = ? AND name = ? AND key = ?');
  const records = prepare('SELECT key, text FROM records WHERE owner = ? AND name = ?');
  const recordsSince = prepare('SELECT key, text FROM records WHERE owner = ? AND name = ? AND moment >= ?');
  const recordsContaining = prepare('SELECT key, text FROM records WHERE owner = ? AND name = ? AND instr(text, ?)');
  const latest = prepare(
    'SELECT text FROM records WHERE owner = ? AND name = ? AND moment IS NOT NULL ORDER BY moment DESC LIMIT ? OFFSET ?',
  );
  const countMoments = prepare('SELECT count(*) FROM records WHERE owner = ? AND name = ? AND moment IS NOT NULL');
  const keys = prepare('SELECT key FROM records WHERE owner = ? AND name = ? AND key < ?');
  const putDocument = database.prepare('INSERT OR REPLACE INTO documents VALUES (?, ?, ?)');
  const putRecord = database.prepare('INSERT OR REPLACE INTO records VALUES (?, ?, ?, ?, ?)');
  const deleteRecord = database.prepare('DELETE FROM records WHERE owner = ? AND name = ? AND key = ?');
  const forgetDocuments = database.prepare('DELETE FROM documents WHERE owner = ?');
  const forgetRecords = database.prepare('DELETE FROM records WHERE owner = ?');

  /** True while the write-ahead log may still contain deleted data. */
  let isLogStale = false;
  const clearLog = () => {
    try {
      database.exec('PRAGMA wal_checkpoint(truncate)');
      isLogStale = false;
    } catch (error) {
      console.error('What was deleted lies in the log until the next change', error); // the deletion itself has succeeded
    }
  };

  const put = ({ owner, name, key, moment = null, text }: Row) => {
    if (key === undefined) {
      putDocument.run(owner, name, text);
    } else if (text === null) {
      deleteRecord.run(owner, name, key);
    } else {
      putRecord.run(owner, name, key, moment, text);
    }
  };
  return {
    documents(of) {
      const found = of === undefined ? atStart(() => documents.all()) : documentsOf.all(of);
      return (found as [string, string, string][]).map(([owner, name, text]) => ({ owner, name, text }));
    },
    record: (...names) => (record.get(...names) as [string] | undefined)?.[0],
    records(owner, name, { since, containing }) {
      const found =
        since !== undefined
          ? recordsSince.iterate(owner, name, since)
          : containing !== undefined
            ? recordsContaining.iterate(owner, name, containing)
            : records.iterate(owner, name);
      return found as Iterable<[string, string]>;
    },
    latest(owner, name, from, to) {
      const [length] = countMoments.get(owner, name) as [number];
      return { length, texts: (latest.all(owner, name, to - from, from) as [string][]).map(([text]) => text) };
    },
    keys: (...names) => (keys.all(...names) as [string][]).map(([key]) => key),
    write(forgotten, rows) {
      const owners = [...forgotten];
      database.exec('BEGIN');
      try {
        for (const owner of owners) {
          forgetDocuments.run(owner);
          forgetRecords.run(owner);
        }
        for (const row of rows) {
          put(row);
        }
        database.exec('COMMIT');
      } catch (error) {
        if (database.inTransaction) {
          database.exec('ROLLBACK');
        }
        throw error;
      }
      isLogStale ||= owners.length > 0;
      if (isLogStale) {
        clearLog();
      }
    },
    removeLeftovers() {
      isLogStale = true;
      try {
        // Without this setting, the new copy of the database would have to fit into the server's memory.
        database.exec('PRAGMA temp_store = file; VACUUM');
      } catch (error) {
        console.error('Copies of deleted data may lie in the database until the next round', error);
      }
      clearLog();
    },
    close: () => letGo('PRAGMA journal_mode = delete;'),
  };
}
