/**
 * The object database holds the user's health records. Everything reads it synchronously, reducers and drawing included,
 * so it lives in memory; behind that lies one encrypted file.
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
  /** Equality filters on this property are looked up instead of searched. Keys always are. */
  indexed?: boolean;
}

export interface ObjectSchema {
  name: string;
  /** The property that names a record. Without one every create adds a record. */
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
  /** Positions in the list before and after the change. */
  deletions: number[];
  insertions: number[];
  modifications: number[];
};

/** `['name', true]` sorts by name in descending order. */
export type Sorting = string | [property: string, descending: boolean];

/**
 * A live list of the records of a type: later writes are seen at the next read. Reading it again without a write in
 * between gives the same records without work. While a write deletes or changes records, an iteration that is under way
 * goes on over the records it began with.
 */
export interface LiveList<T = Record<string, unknown>> extends Iterable<StoredRecord<T>> {
  readonly length: number;
  readonly [index: number]: StoredRecord<T>;
  isEmpty(): boolean;
  /**
   * Values travel as arguments, never in the query text: `filtered('trackingType == $0 AND deleted == false', type)`.
   * Understands ==, !=, <, <=, >, >=, AND, OR, NOT, parentheses, CONTAINS, BEGINSWITH, ENDSWITH (each with [c] to ignore
   * case), IN with a list as argument, links such as `group.id`, `list.@count`, and the literals true, false, null,
   * numbers and 'texts'.
   */
  filtered(query: string, ...values: unknown[]): LiveList<T>;
  sorted(property: string, descending?: boolean): LiveList<T>;
  sorted(by: readonly Sorting[]): LiveList<T>;
  min(property: string): number | Date | undefined;
  max(property: string): number | Date | undefined;
  sum(property: string): number;
  /**
   * Called soon after writes that changed what the list shows, and once soon after it was added: never inside the write,
   * so that a reducer may write. Several writes in a row count as one. A change of a record that a listed one links to
   * counts as a modification.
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

/** Of a date property, both ends included. */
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
   * Where the file was set aside if it was found damaged at opening: what was written after the damage is missing here, so
   * tell the user. Null: nothing is missing.
   */
  readonly damagedFile: string | null;

  objects<T = Record<string, unknown>>(type: string): LiveList<T>;
  objectForPrimaryKey<T = Record<string, unknown>>(type: string, key: Key): StoredRecord<T> | null;
  /**
   * What `summarize` makes of the records whose date lies in the span. It is called again only after a write has touched one of
   * them, so that who looks at years of days reads only those that changed. It must always be the same function, and look at
   * nothing but the records' own properties.
   */
  summary<T, R>(type: string, span: Span, summarize: (records: LiveList<T>) => R): R;

  /** One transaction. If the function throws, nothing of it stays and the error reaches the caller. They do not nest. */
  write<R>(change: () => R): R;

  /**
   * Inside a write. With 'never' (the default) an existing key fails; with 'all' the given properties overwrite those of
   * the record with that key and the others stay. A property given as `undefined` is cleared: it takes no value, or its
   * default where it may not be empty (without one: '', 0, false). Unknown properties are ignored, dates may be ISO-8601
   * texts. Plain values in links and lists are created or updated by their own key; stored records are linked.
   */
  create<T = Record<string, unknown>>(type: string, values: object, mode?: 'never' | 'all'): StoredRecord<T>;
  delete(records: StoredRecord<object> | Iterable<StoredRecord<object>>): void;
  /** All records of one type, or of all types. */
  deleteAll(type?: string): void;

  /** Resolves when everything written so far is in the file. */
  flush(): Promise<void>;
  /**
   * Writes the file anew, so that nothing can be read from it any more that was deleted. Cut off, or on a full device, the next
   * opening does it. Called right after the deletion, nothing can come in between. Never rejects; a restart waits for it.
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
  /** 64 bytes. Without it the file is unencrypted, which only conversions of old files and tests want. */
  encryptionKey?: Uint8Array;
  /** Without a schema the file's own is taken. */
  schema?: readonly ObjectSchema[];
  schemaVersion?: number;
  /**
   * Called when the file's schema version is lower. The old database is read-only and has the old schema. The new one holds
   * the same records in the same order; the call is one transaction of it, so records are changed without `write`. Keys
   * may change and may be equal for a moment. If it throws, the file stays as it was.
   */
  onMigration?: (oldDatabase: ObjectDatabase, newDatabase: ObjectDatabase) => void;
  /**
   * The last changes could not be written, for instance because the device is full. They stay in memory and are tried again
   * with the next change, with `flush` and when the app goes to the background.
   */
  onWriteFailed?: (error: unknown) => void;
}
