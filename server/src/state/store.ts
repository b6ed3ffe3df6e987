import { AsyncLocalStorage } from 'node:async_hooks';

import { type Filter, openDatabase, type StoredDocument } from './database';
import { Writer } from './writer';

/** A plain JSON object that features change in place. */
interface Document {
  readonly owner: string;
  readonly name: string;
  /** Parsed from `text` at the first access; `undefined` before that. */
  value?: object;
  /** The object as JSON when it was last passed to the writer; '' if it never was. */
  text: string;
}

/** Data that keep growing, such as a journal: each record is read and written on its own. A change is stored only by `put`. */
export interface Records<T extends object> {
  get(key: string): T | undefined;
  all(): T[];
  /**
   * Reads the records, or those that match the filter, one after the other: all of an account may not fit into the memory. Don't read other
   * lists before the end of the loop, and don't leave it early.
   */
  each(filter?: Filter): Iterable<T>;
  /** The records that match the filter, found without reading the others. */
  some(filter: Filter): T[];
  /** The records with a moment between two positions, sorted from the latest to the oldest. `length` counts all with a moment. */
  latest(from: number, to: number): { length: number; records: T[] };
  /** All keys in no particular order; with `before`, only those that sort before it. */
  keys(before?: string): string[];
  put(key: string, record: T): void;
  delete(key: string): void;
}

/** Returns when a record happened, as ISO string. With null, the record can't be found by time (`latest`, `since`). */
export type MomentOf<T> = (record: T) => string | null;

/** Identifies the state in memory. After a refused write, `refusal` holds the error, and a new `Memory` replaces this one. */
interface Memory {
  refusal?: unknown;
}

/** Work whose changes are stored together, such as a request. */
interface Unit {
  /** The state that the unit has read from. `undefined` until its first access. */
  memory?: Memory;
  /** The documents that the unit has obtained and may have changed. */
  readonly given: Set<Document>;
  readonly afterwards: (() => void)[];
}

export interface Store {
  readonly isNew: boolean;
  /** The same object at every call. */
  readonly document: <T extends object>(owner: string, name: string, initial: () => T) => T;
  readonly has: (owner: string, name: string) => boolean;
  /** All documents of the owner, by name. */
  readonly documentsOf: (owner: string) => Readonly<Record<string, object>>;
  /** Finds documents of all owners by name and `isMeant`. Only those that it yields are checked for changes. */
  readonly search: <T extends object>(name: string, isMeant: (value: T) => boolean) => Generator<T, undefined>;
  readonly records: <T extends object>(owner: string, name: string, momentOf?: MomentOf<T>) => Records<T>;
  readonly forget: (owner: string) => void;
  /** Does the work and resolves once all changes are on disk. When they can't be written, it rejects and undoes them in memory, too. */
  readonly unit: <T>(work: () => T | Promise<T>) => Promise<T>;
  /** Calls `act` once the running unit is on disk. For effects that can't be undone if the write fails, such as messages to others. */
  readonly afterwards: (act: () => void) => void;
  /** Removes from the disk all copies that are left of deleted and changed data. Blocks the server for seconds when there are many data. */
  readonly removeLeftovers: () => void;
  readonly close: () => void;
  /** Releases the folder without writing pending changes. */
  readonly abandon: () => void;
}

export function openStore(folder: string): Store {
  const database = openDatabase(folder);
  let memory: Memory = {};
  const running = new AsyncLocalStorage<Unit>();
  const byName = new Map<string, Map<string, Document>>();
  const named = (name: string) => {
    const documents = byName.get(name) ?? new Map<string, Document>();
    byName.set(name, documents);
    return documents;
  };
  const load = (documents: StoredDocument[]) => documents.forEach(({ owner, name, text }) => named(name).set(owner, { owner, name, text }));
  load(database.documents());

  /**
   * After a refused write, the memory goes back to the state on disk; the phone will send the refused change again. Units in progress
   * may hold objects with the refused change, or objects that are no longer in use, so they are refused as well.
   */
  const writer = new Writer(database, (refusal, owners) => {
    const stored = [...owners].flatMap(database.documents);
    memory.refusal = refusal;
    memory = {};
    for (const documents of byName.values()) {
      owners.forEach((owner) => documents.delete(owner));
      for (const [owner, document] of documents) {
        document.value = undefined;
        if (!document.text) {
          documents.delete(owner); // it was never written
        }
      }
    }
    load(stored);
  });
  const refuseStale = (unit: Unit) => {
    if (unit.memory?.refusal) {
      throw unit.memory.refusal;
    }
  };
  /** The unit in progress. Must be called before each access: it throws when a refused write has made the unit's objects stale. */
  const runningUnit = () => {
    const unit = running.getStore();
    if (unit) {
      unit.memory ??= memory;
      refuseStale(unit);
    }
    return unit;
  };
  const current = () => {
    runningUnit();
    return writer;
  };

  const valueOf = (document: Document) => (document.value ??= JSON.parse(document.text) as object);
  const give = (document: Document) => {
    runningUnit()?.given.add(document);
    return valueOf(document);
  };
  /** Writes the documents that differ from their last written text. Another request may have written them since this one obtained them. */
  const compare = (given: Iterable<Document>) => {
    for (const document of given) {
      const { owner, name, value } = document;
      const text = value ? JSON.stringify(value) : document.text;
      // A document that was deleted in the meantime must not be written again.
      if (text !== document.text && named(name).get(owner) === document) {
        document.text = text;
        writer.put({ owner, name, text });
      }
    }
  };

  return {
    isNew: byName.size === 0,
    document<T extends object>(owner: string, name: string, initial: () => T) {
      runningUnit(); // throws for a stale unit, before the document is created
      let document = named(name).get(owner);
      if (!document) {
        document = { owner, name, value: initial(), text: '' };
        named(name).set(owner, document);
      }
      return give(document) as T;
    },
    has: (owner, name) => named(name).has(owner),
    documentsOf(owner) {
      const own = [...byName].map(([name, documents]) => [name, documents.get(owner)] as const);
      return Object.fromEntries(own.flatMap(([name, document]) => (document ? [[name, give(document)]] : [])));
    },
    *search<T extends object>(name: string, isMeant: (value: T) => boolean): Generator<T, undefined> {
      for (const document of named(name).values()) {
        if (isMeant(valueOf(document) as T)) {
          yield give(document) as T;
        }
      }
      return undefined;
    },
    records<T extends object>(owner: string, name: string, momentOf?: MomentOf<T>): Records<T> {
      const read = (text: string) => JSON.parse(text) as T;
      function* each(filter: Filter = {}): Generator<T, undefined> {
        for (const text of current().records(owner, name, filter)) {
          yield read(text);
        }
        return undefined;
      }
      return {
        get(key) {
          const text = current().record(owner, name, key);
          return text === undefined ? undefined : read(text);
        },
        all: () => [...each()],
        each,
        some: (filter) => [...each(filter)],
        latest(from, to) {
          const { length, texts } = current().latest(owner, name, from, to);
          return { length, records: texts.map(read) };
        },
        keys: (before) => current().keys(owner, name, before),
        put: (key, record) => current().put({ owner, name, key, moment: momentOf?.(record), text: JSON.stringify(record) }),
        delete: (key) => current().put({ owner, name, key, text: null }),
      };
    },
    forget(owner) {
      current().forget(owner);
      byName.forEach((documents) => documents.delete(owner));
    },
    async unit(work) {
      const unit: Unit = { given: new Set(), afterwards: [] };
      const result = await running.run(unit, work);
      refuseStale(unit);
      compare(unit.given);
      // A unit that has only read waits, too: it may have seen changes of other units that are not on disk yet.
      await writer.written();
      refuseStale(unit);
      unit.afterwards.forEach((act) => act());
      return result;
    },
    afterwards(act) {
      const unit = running.getStore();
      if (unit) {
        unit.afterwards.push(act);
      } else {
        act();
      }
    },
    close() {
      try {
        byName.forEach((documents) => compare(documents.values())); // tests change documents outside of requests
        writer.write();
      } finally {
        database.close();
      }
    },
    removeLeftovers: database.removeLeftovers,
    abandon: database.close,
  };
}
