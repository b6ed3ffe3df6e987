/**
 * The object database holds the user's health records. All code reads it synchronously, even reducers and rendering. So its content is kept
 * in memory, and saved to a single encrypted file.
 */

export type ScalarType = 'text' | 'integer' | 'double' | 'float' | 'boolean' | 'date';

/**
 * `text`, `text?` (may hold no value), `list<text>`, `list<text?>`, `link<MealItem>` (may always be empty) and `list<MealItem>`.
 */
export type PropertyType = ScalarType | `${ScalarType}?` | `list<${string}>` | `link<${string}>`;

export interface PropertyOptions {
  type: PropertyType;
  /** Stored when a new record omits the property. Lists start empty by themselves. */
  default?: string | number | boolean | Date | null;
  /** Speeds up queries that compare this property for equality. Primary keys are always indexed. */
  indexed?: boolean;
}

export interface ObjectSchema {
  name: string;
  /** The property that identifies a record. When omitted, every `create` adds a record. */
  primaryKey?: string;
  properties: Record<string, PropertyType | PropertyOptions>;
}

export type Key = string | number;

/**
 * A stored record. Its properties read the database's present state; assigning to one inside a write changes it there.
 * Lists are live arrays: `push`, `splice` and assignment work inside a write. While the database is open, the same record is
 * always the same object.
 */
export type StoredRecord<T = Record<string, unknown>> = T & {
  /** False once the record was deleted. Reading another property of a deleted record throws. */
  isValid(): boolean;
  /** A plain copy: links and lists of records as plain values too, without methods. */
  toJSON(): T;
};

export type ListChange = {
  /** Positions in the list before the change. `insertions` and `modifications` are positions after the change. */
  deletions: number[];
  insertions: number[];
  modifications: number[];
};

/** `['name', true]` sorts by name in descending order. */
export type Sorting = string | [property: string, descending: boolean];

/**
 * A live list of the records of a type: each read includes the latest writes. The result is cached until the next write. An iteration
 * continues with the records that it began with, even if a write changes or deletes some of them.
 */
export interface LiveList<T = Record<string, unknown>> extends Iterable<StoredRecord<T>> {
  readonly length: number;
  readonly [index: number]: StoredRecord<T>;
  isEmpty(): boolean;
  /**
   * Pass values as arguments, never in the query text: `filtered('trackingType == $0 AND deleted == false', type)`. Supports ==, !=, <, <=,
   * >, >=, AND, OR, NOT, parentheses, CONTAINS, BEGINSWITH, ENDSWITH (each with [c] to ignore case), IN with a list as argument, links such
   * as `group.id`, `list.@count`, and the literals true, false, null, numbers and 'texts'.
   */
  filtered(query: string, ...values: unknown[]): LiveList<T>;
  sorted(property: string, descending?: boolean): LiveList<T>;
  sorted(by: readonly Sorting[]): LiveList<T>;
  min(property: string): number | Date | undefined;
  max(property: string): number | Date | undefined;
  sum(property: string): number;
  /**
   * Calls `listener` soon after writes that have changed the list, and once soon after it was added. It is never called inside the write,
   * so that no listener runs inside a Redux reducer that writes. Several writes in a row cause a single call. A record also counts as
   * modified when a record that it links to has changed.
   */
  addListener(listener: (list: LiveList<T>, change: ListChange) => void): void;
  removeListener(listener: (list: LiveList<T>, change: ListChange) => void): void;
  removeAllListeners(): void;

  map<R>(each: (record: StoredRecord<T>, index: number) => R): R[];
  filter(keep: (record: StoredRecord<T>, index: number) => boolean): StoredRecord<T>[];
  find(wanted: (record: StoredRecord<T>, index: number) => boolean): StoredRecord<T> | undefined;
  some(wanted: (record: StoredRecord<T>, index: number) => boolean): boolean;
  every(wanted: (record: StoredRecord<T>, index: number) => boolean): boolean;
  forEach(each: (record: StoredRecord<T>, index: number) => void): void;
  reduce<R>(step: (result: R, record: StoredRecord<T>, index: number) => R, start: R): R;
  slice(start?: number, end?: number): StoredRecord<T>[];
}

/** A span of time in a date property, including `from` and `to`. */
export interface Span<Property = string> {
  property: Property;
  from: Date;
  to: Date;
}

export interface ObjectDatabase {
  readonly path: string;
  readonly schemaVersion: number;
  readonly schema: readonly ObjectSchema[];
  readonly isInTransaction: boolean;
  readonly isClosed: boolean;
  /**
   * The path at which the file was kept because it was damaged when it was opened. What was written after the damage is missing in this
   * database, so tell the user. Null when nothing is missing.
   */
  readonly damagedFile: string | null;

  objects<T = Record<string, unknown>>(type: string): LiveList<T>;
  objectForPrimaryKey<T = Record<string, unknown>>(type: string, key: Key): StoredRecord<T> | null;
  /**
   * Returns the result of `summarize` for the records whose date lies in the span. The result is cached until a write changes one of these
   * records. So a view of several years computes only the days that have changed. `summarize` must be the same function in each call, and
   * may read only the records' own properties, not linked records.
   */
  summary<T, R>(type: string, span: Span, summarize: (records: LiveList<T>) => R): R;

  /** Runs `change` as a transaction. If it throws, all its changes are undone and the error is rethrown. Transactions can't be nested. */
  write<R>(change: () => R): R;

  /**
   * Creates a record; works only inside a write. If there is a record with the same key, the mode 'never' (the default) throws, while 'all'
   * overwrites the given properties of that record and keeps the others. A property given as `undefined` is cleared: it becomes null or, if
   * it isn't optional, gets its default (without one: '', 0, false). Unknown properties are ignored, dates may be ISO 8601 texts. Plain
   * objects in links and lists are created or updated by their own key; stored records are linked.
   */
  create<T = Record<string, unknown>>(type: string, values: object, mode?: 'never' | 'all'): StoredRecord<T>;
  delete(records: StoredRecord<object> | Iterable<StoredRecord<object>>): void;
  /** All records of one type, or of all types. */
  deleteAll(type?: string): void;

  /** Resolves when everything written so far is in the file. */
  flush(): Promise<void>;
  /**
   * Rewrites the file, so that it no longer contains deleted data. If this is interrupted or the device is full, the next opening of the
   * database does it. Call it right after the deletion, so that both are saved in one step. It doesn't reject when a write fails, and a
   * restart waits for it.
   */
  forgetDeleted(): Promise<void>;
  /** Writes a copy of the present content to another path, under the given key or, without one, unencrypted. */
  writeCopyTo(copy: { path: string; encryptionKey?: Uint8Array }): Promise<void>;
  /** After this the database can't be used; resolves when everything is in the file. */
  close(): Promise<void>;
}

/** Why a database did not open. The file is left as it was in each case. */
export type OpenProblem =
  /** The key does not fit the file, the file is not encrypted though a key was given, or the other way round. */
  | 'wrong-key'
  /** The file is not a database, or its beginning is damaged. */
  | 'damaged'
  /** The file was written by a later version of the app. */
  | 'newer-schema'
  /** The file could not be read, or not be written where that was necessary. */
  | 'unreadable'
  /** There is no room on the device for what had to be written. */
  | 'no-room'
  /** Another tab has the database. */
  | 'in-use'
  /** The upgrade threw. */
  | 'migration-failed';

export interface DatabaseConfiguration {
  path: string;
  /** 64 bytes. When omitted, the file is unencrypted, which is meant only for tests and for the conversion of old files. */
  encryptionKey?: Uint8Array;
  /** When omitted, the schema in the file is used. */
  schema?: readonly ObjectSchema[];
  schemaVersion?: number;
  /**
   * Called when the schema version of the file is lower than `schemaVersion`. The old database is read-only and has the old schema. The new
   * one holds the same records in the same order. The whole call is one transaction, so records are changed without `write`. During the
   * call, keys may change and several records may have the same key. If it throws, the file stays unchanged.
   */
  onMigration?: (oldDatabase: ObjectDatabase, newDatabase: ObjectDatabase) => void;
  /**
   * Called when the last changes could not be written, for instance because the device is full. They stay in memory and are written with
   * the next change, with `flush` or when the app goes to the background. `isRepeated` is false for the first failure after a
   * successful write.
   */
  onWriteFailed?: (error: unknown, isRepeated: boolean) => void;
}
