import { chmodSync, mkdirSync } from 'node:fs';
import path from 'node:path';

import Database from 'libsql';

/** A text under the names by which it is found again; null deletes it. */
export interface Row {
  /** An account's id; '' for what belongs to nobody. */
  owner: string;
  name: string;
  /** Of a record. The one document of this name has none. */
  key?: string;
  /** When the record happened, if it is looked for by that: an ISO text. */
  moment?: string | null;
  text: string | null;
}

/** Chooses some of an owner's records without reading the others. */
export interface Filter {
  /** Of this moment and later. */
  since?: string;
  /** A part of the text, as JSON writes it. */
  containing?: string;
}

export interface StoredDocument {
  owner: string;
  name: string;
  text: string;
}

export interface DatabaseFile {
  /** Everybody's, at the start; later only those of one owner. */
  readonly documents: (owner?: string) => StoredDocument[];
  readonly record: (owner: string, name: string, key: string) => string | undefined;
  readonly records: (owner: string, name: string, filter: Filter) => [key: string, text: string][];
  /** How many have a moment, and the texts of some of these, the latest first. */
  readonly latest: (owner: string, name: string, from: number, to: number) => { length: number; texts: string[] };
  readonly keys: (owner: string, name: string, before: string) => string[];
  /** Deletes all that these owners have, then writes the rows. All of it is on the disk afterwards, or nothing. */
  readonly write: (forgotten: Iterable<string>, rows: Iterable<Row>) => void;
  readonly close: () => void;
}

/** The lock is the system's and ends with its process, however that ends. What is deleted is overwritten: it tells of illnesses. */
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

/** Raise it, here and in the file (`PRAGMA user_version`), when the tables change so that this version would spoil them. */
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
  const database = new Database(file);
  /** The library lets go of the file only when its statements are collected: the lock is given back here. */
  const letGo = (before = '') => {
    try {
      database.exec(`${before} PRAGMA locking_mode = normal; SELECT 1 FROM sqlite_schema`);
    } catch {
      // The disk may be full: all that was confirmed lies in the log, which the next start takes over.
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
    // Before anything is read: a reader that would share the log needs another file for it, which a full disk refuses.
    database.exec('PRAGMA locking_mode = exclusive');
    const [layout] = database.prepare('PRAGMA user_version').raw().get() as [number];
    if (layout > LAYOUT) {
      throw new LaterLayout(file);
    }
    database.exec(SETTINGS);
  });
  // Only rows as lists come without additions of the library's own.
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

  /** The log beside the file still holds what was deleted. */
  let isLogStale = false;
  const clearLog = () => {
    try {
      database.exec('PRAGMA wal_checkpoint(truncate)');
      isLogStale = false;
    } catch (error) {
      console.error('What was deleted lies in the log until the next change', error); // the disk is full; it is deleted all the same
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
      if (since !== undefined) {
        return recordsSince.all(owner, name, since) as [string, string][];
      }
      return (containing === undefined ? records.all(owner, name) : recordsContaining.all(owner, name, containing)) as [string, string][];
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
    close: () => letGo('PRAGMA journal_mode = delete;'),
  };
}
