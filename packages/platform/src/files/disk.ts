import { type DBSchema, type IDBPTransaction } from 'idb';

import { connectionTo } from '../browserStore/connection';
import { caches, documents, folderOf, temporary } from './paths';

export interface Entry {
  path: string;
  /** Names the file's pieces; 0: a folder. */
  id: number;
  size: number;
  mtime: number;
  /** Who has the file open to write its end (see `FileEnd`). */
  writer?: number;
}

interface Schema extends DBSchema {
  entries: { key: string; value: Entry };
  /** File id and the place in the file → bytes. A file grows by one more piece, the older ones are not touched. */
  pieces: { key: [id: number, place: number]; value: Uint8Array };
  /** Writers that have lost their file. They stay: one may sleep in a forgotten tab for months, and clocks get corrected. */
  lostWriters: { key: number; value: true };
}

type Stores = ['entries', 'pieces', 'lostWriters'];
export type Change = IDBPTransaction<Schema, Stores, 'readwrite'>;
export type View = IDBPTransaction<Schema, Stores, 'readonly' | 'readwrite'>;

const stores: Stores = ['entries', 'pieces', 'lostWriters'];
const folder = (path: string): Entry => ({ path, id: 0, size: 0, mtime: Date.now() });

export const { view, change } = connectionTo<Schema, Stores>('kelvo.files', stores, (created, _from, _to, step) => {
  created.createObjectStore('entries', { keyPath: 'path' });
  created.createObjectStore('pieces');
  created.createObjectStore('lostWriters');
  for (const path of [documents, caches, temporary]) {
    void step.objectStore('entries').put(folder(path));
  }
});

/** For a file or for who writes its end. */
export const newId = () => 1 + Math.floor(Math.random() * (Number.MAX_SAFE_INTEGER - 1));

export const piecesOf = (id: number, from = 0) => IDBKeyRange.bound([id, from], [id, Infinity]);

/** Who had the file open to write its end can't write any more: all of such a change fails. */
export async function remove(change: Change, { path, id, writer }: Entry): Promise<void> {
  await Promise.all([
    change.objectStore('entries').delete(path),
    id && change.objectStore('pieces').delete(piecesOf(id)),
    writer && change.objectStore('lostWriters').put(true, writer),
  ]);
}

export async function makeFolders(change: Change, path: string): Promise<void> {
  const entries = change.objectStore('entries');
  for (let parent = path; parent; parent = folderOf(parent)) {
    const entry = await entries.get(parent);
    if (entry?.id) {
      throw new Error(`"${parent}" is a file, no folder`);
    }
    if (entry) {
      return;
    }
    await entries.put(folder(parent));
  }
}
