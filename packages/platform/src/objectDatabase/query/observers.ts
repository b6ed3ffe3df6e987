import { type Store } from '../store/store';
import { Row, type Table } from '../store/table';
import { type ListChange } from '../types';
import { diffLists } from './diffLists';

interface Observed {
  readonly table: Table;
  rows(): readonly Row[];
}

interface Watch {
  /** The functions to call, by the listener for which they were added. */
  tell: Map<unknown, (change: ListChange) => void>;
  /** The listeners that haven't been called yet. */
  fresh: Set<unknown>;
  rows: readonly Row[];
  seenAt: number;
}

/**
 * How many links are followed to find out whether a record has changed. A record includes what it links to, so a meal's new name also
 * changes the journal entry.
 */
const DEPTH = 4;

function hasChanged(row: Row, since: number, depth: number): boolean {
  if (row.changed > since) {
    return true;
  }
  const leadsTo = (value: unknown) => value instanceof Row && hasChanged(value, since, depth - 1);
  return depth > 0 && row.values.some((value) => (Array.isArray(value) ? value.some(leadsTo) : leadsTo(value)));
}

/** Calls the listeners of lists, but only after the running code has ended, so that none runs inside a Redux reducer that writes. */
export class Observers {
  private readonly watches = new Map<Observed, Watch>();
  private isPlanned = false;

  constructor(private readonly store: Store) {}

  add(list: Observed, listener: unknown, tell: (change: ListChange) => void): void {
    const watch = this.watches.get(list) ?? { tell: new Map(), fresh: new Set(), rows: list.rows(), seenAt: this.store.clock };
    this.watches.set(list, watch);
    watch.tell.set(listener, tell);
    watch.fresh.add(listener);
    this.plan();
  }

  remove(list: Observed, listener?: unknown): void {
    const watch = this.watches.get(list);
    watch?.tell.delete(listener);
    if (!listener || !watch?.tell.size) {
      this.watches.delete(list);
    }
  }

  removeAll(): void {
    this.watches.clear();
  }

  plan(): void {
    if (!this.isPlanned && this.watches.size) {
      this.isPlanned = true;
      void Promise.resolve().then(() => {
        this.isPlanned = false;
        this.tellAll();
      });
    }
  }

  private tellAll(): void {
    for (const [list, watch] of this.watches) {
      const change = this.changeOf(list, watch);
      const isChanged = Object.values(change).some((places) => places.length);
      for (const [listener, tell] of watch.tell) {
        if ((isChanged || watch.fresh.has(listener)) && watch.tell.has(listener)) {
          watch.fresh.delete(listener);
          try {
            tell(change);
          } catch (error) {
            // An error must not keep the other listeners from being called. The unhandled rejection reports it.
            void Promise.reject(error);
          }
        }
      }
    }
  }

  private changeOf(list: Observed, watch: Watch): ListChange {
    const since = watch.seenAt;
    const before = watch.rows;
    const changed = [...this.store.tables.values()].filter((table) => table.version > since);
    watch.rows = list.rows();
    watch.seenAt = this.store.clock;
    if (!changed.length) {
      return { deletions: [], insertions: [], modifications: [] };
    }
    const depth = changed.some((table) => table !== list.table) ? DEPTH : 0;
    return diffLists(before, watch.rows, (row) => hasChanged(row, since, depth));
  }
}
