import { dateBetween } from './query/condition';
import { Observers } from './query/observers';
import { Results, type Source } from './query/results';
import { recordOf, shapeRecords } from './store/record';
import { type Store } from './store/store';
import { type Row, rowOf } from './store/table';
import { create } from './store/write';
import { type Key, type LiveList, type ObjectDatabase, type ObjectSchema, type Span, type StoredRecord } from './types';

/** Receives committed changes. Usually it writes them to the database's file. */
export interface Recorder {
  /** True once another tab has taken over the file. */
  readonly isTaken: boolean;
  record(rows: Iterable<Row>): void;
  flush(): Promise<void>;
  forgetDeleted(): Promise<void>;
  copyTo(path: string, key: Uint8Array | undefined): Promise<void>;
  close(): Promise<void>;
}

function isThenable(value: unknown): boolean {
  return typeof value === 'object' && value !== null && 'then' in value;
}

const isList = (records: object): records is Iterable<object> => Symbol.iterator in records;

export class Database implements ObjectDatabase {
  isClosed = false;
  private readonly source: Source;
  private readonly observers: Observers;

  constructor(
    private readonly store: Store,
    private readonly recorder: Recorder | undefined,
    readonly path: string,
    readonly schema: readonly ObjectSchema[],
    readonly schemaVersion: number,
    readonly damagedFile: string | null = null,
  ) {
    shapeRecords(store);
    this.observers = new Observers(store);
    this.source = { store, observers: this.observers, checkOpen: () => this.checkOpen() };
  }

  get isInTransaction(): boolean {
    return this.store.isInTransaction;
  }

  objects<T>(type: string): LiveList<T> {
    this.checkOpen();
    return new Results<T>(this.source, this.store.table(type));
  }

  objectForPrimaryKey<T>(type: string, key: Key): StoredRecord<T> | null {
    this.checkOpen();
    const row = this.store.table(type).find(key);
    return row ? recordOf<T>(row) : null;
  }

  summary<T, R>(type: string, span: Span, summarize: (records: LiveList<T>) => R): R {
    this.checkOpen();
    const table = this.store.table(type);
    const column = table.columns.get(span.property);
    if (column?.type !== 'date' || column.isList) {
      throw new Error(`${type}.${span.property} is no date.`);
    }
    const [from, to] = [span.from.getTime(), span.to.getTime()];
    const read = () => summarize(new Results<T>(this.source, table, [dateBetween(table, column, from, to)]));
    // Inside a transaction the result isn't cached, because the changes so far may still be undone.
    return this.store.isInTransaction ? read() : table.summariesBy(column).get(summarize, from, to, read);
  }

  write<R>(change: () => R): R {
    this.checkOpen();
    if (!this.recorder) {
      throw new Error('This database is only there to be read.');
    }
    if (this.recorder.isTaken) {
      throw new Error('Another tab works with the database.');
    }
    if (this.store.isInTransaction) {
      throw new Error('Transactions do not nest.');
    }
    this.store.begin();
    let result: R;
    try {
      result = change();
      if (isThenable(result)) {
        throw new TypeError('A transaction ends with its function: it can wait for nothing.');
      }
    } catch (error) {
      this.store.rollBack();
      throw error;
    }
    this.recorder.record(this.store.commit());
    this.observers.plan();
    return result;
  }

  create<T>(type: string, values: object, mode: 'never' | 'all' = 'never'): StoredRecord<T> {
    this.checkOpen();
    return recordOf<T>(create(this.store, this.store.table(type), values, mode));
  }

  delete(records: object): void {
    const rows = Array.from(isList(records) ? records : [records], (record) => {
      const row = rowOf(record);
      if (!row) {
        throw new TypeError('Only stored records can be deleted.');
      }
      return row;
    });
    this.store.remove(rows);
  }

  deleteAll(type?: string): void {
    const tables = type === undefined ? [...this.store.tables.values()] : [this.store.table(type)];
    this.store.remove(tables.flatMap((table) => table.all()));
  }

  async flush(): Promise<void> {
    await this.recorder?.flush();
  }

  async forgetDeleted(): Promise<void> {
    this.checkOpen();
    await this.recorder?.forgetDeleted();
  }

  async writeCopyTo({ path, encryptionKey }: { path: string; encryptionKey?: Uint8Array }): Promise<void> {
    await this.recorder?.copyTo(path, encryptionKey);
  }

  async close(): Promise<void> {
    if (!this.isClosed) {
      this.isClosed = true;
      this.observers.removeAll();
      await this.recorder?.close();
    }
  }

  private checkOpen(): void {
    if (this.isClosed) {
      throw new Error('The database was closed.');
    }
  }
}
