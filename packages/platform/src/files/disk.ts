import { type DBSchema, type IDBPTransaction } from 'idb';

import { connectionTo } from '../browserStore/connection';
import { caches, documents, folderOf, temporary } from './paths';

export interface Entry {
  path: string;
  /** The id under which the file's pieces are stored. 0 for a folder. */
  id: number;
  size: number;
  mtime: number;
  /** The id of the writer, which is the `FileEnd` that has the file open. Omitted when there is none. */
  writer?: number;
}

interface Schema extends DBSchema {
  entries: { key: string; value: Entry };
  /** The content of the files, by file id and position. When a file grows, a piece is added and the older ones stay unchanged. */
  pieces: { key: [id: number, place: number]; value: Uint8Array };
  /**
   * The ids of writers that have lost their file. They are never deleted: a writer may sleep in a forgotten tab for months, and the
   * device's clock may be changed, so no time limit would be safe.
   */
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

/** Creates the id of a file or a writer. */
export const newId = () => 1 + Math.floor(Math.random() * (Number.MAX_SAFE_INTEGER - 1));

export const piecesOf = (id: number, from = 0) => IDBKeyRange.bound([id, from], [id, Infinity]);

/** Removes a file or a folder's entry. If a `FileEnd` has the file open, its later writes fail. */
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
