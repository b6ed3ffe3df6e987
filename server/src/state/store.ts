import { AsyncLocalStorage } from 'node:async_hooks';

import { type Filter, openDatabase, type StoredDocument } from './database';
import { Writer } from './writer';

/** A record of plain JSON that its users change in place. */
interface Document {
  readonly owner: string;
  readonly name: string;
  /** Read from the text when it is first asked for. */
  value?: object;
  /** As it was last given to the disk. */
  text: string;
}

/** What grows without end: each record is read and written alone. A change counts when it is put. */
export interface Records<T extends object> {
  get(key: string): T | undefined;
  all(): T[];
  /** Some of them, found without reading the others. */
  some(filter: Filter): T[];
  /** A part of those that have a moment, the latest first. */
  latest(from: number, to: number): { length: number; records: T[] };
  /** In their order; only those before this one, if it is given. */
  keys(before?: string): string[];
  put(key: string, record: T): void;
  delete(key: string): void;
}

/** When a record happened, as ISO text; null for one that is looked for by its key only. */
export type MomentOf<T> = (record: T) => string | null;

/** What is in memory, until the disk refuses a change. */
interface Memory {
  refusal?: unknown;
}

/** One request, or whatever else is answered as a whole. */
interface Unit {
  /** Of which it has seen something. */
  memory?: Memory;
  /** The documents that it was given, and may have changed. */
  readonly given: Set<Document>;
  readonly afterwards: (() => void)[];
}

export interface Store {
  readonly isNew: boolean;
  /** The same object at every call. */
  readonly document: <T extends object>(owner: string, name: string, initial: () => T) => T;
  readonly has: (owner: string, name: string) => boolean;
  /** All that the owner has, by its names. */
  readonly documentsOf: (owner: string) => Readonly<Record<string, object>>;
  /** Looks through everybody's documents of this name. Only those that are meant count as given. */
  readonly search: <T extends object>(name: string, isMeant: (value: T) => boolean) => Generator<T, undefined>;
  readonly records: <T extends object>(owner: string, name: string, momentOf?: MomentOf<T>) => Records<T>;
  readonly forget: (owner: string) => void;
  /** Does the work, and ends when everything is on the disk. If that can't be written, it fails, and leaves nothing in memory either. */
  readonly unit: <T>(work: () => T | Promise<T>) => Promise<T>;
  /** Does this when the running unit is on the disk: nobody may hear of what can still be lost. */
  readonly afterwards: (act: () => void) => void;
  readonly close: () => void;
  /** Lets others use the folder, and writes nothing more. */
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
   * Back to what is on the disk: the phone brings the refused change anew. Whoever is under way may hold objects that have it or that
   * nobody will look at again, so he is refused, too.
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
  /** Asked before anything is read or changed: what a unit sees belongs together. */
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
  /** A request goes on with what it was given after another one has written: so the text that was written last decides. */
  const compare = (given: Iterable<Document>) => {
    for (const document of given) {
      const { owner, name, value } = document;
      const text = value ? JSON.stringify(value) : document.text;
      // What was deleted meanwhile stays so.
      if (text !== document.text && named(name).get(owner) === document) {
        document.text = text;
        writer.put({ owner, name, text });
      }
    }
  };

  return {
    isNew: byName.size === 0,
    document<T extends object>(owner: string, name: string, initial: () => T) {
      runningUnit(); // whoever is refused creates nothing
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
      return {
        get(key) {
          const text = current().record(owner, name, key);
          return text === undefined ? undefined : read(text);
        },
        all: () => current().records(owner, name, {}).map(read),
        some: (filter) => current().records(owner, name, filter).map(read),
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
      // Who has only read waits, too: he may have seen what others changed.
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
        byName.forEach((documents) => compare(documents.values())); // tests change them between requests
        writer.write();
      } finally {
        database.close();
      }
    },
    abandon: database.close,
  };
}
