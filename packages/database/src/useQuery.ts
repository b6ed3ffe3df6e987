import { type ListChange, type LiveList, type Sorting } from '@kelvo/platform/objectDatabase';
import { useState, useSyncExternalStore } from 'react';

import { localDatabase } from './localDatabase';
import { type RecordName, type RecordTypes, type Stored } from './recordTypes';

/** A query, or a query with the values for its placeholders `$0`, `$1`, … */
export type QueryFilter = string | readonly [query: string, ...values: unknown[]];

function listOf<Name extends RecordName>(type: Name, filter?: QueryFilter, sort?: readonly Sorting[]): LiveList<RecordTypes[Name]> {
  const [query, ...values] = typeof filter === 'string' ? [filter] : (filter ?? []);
  const all = localDatabase.objects(type);
  const found = query ? all.filtered(query, ...values) : all;
  return sort?.length ? found.sorted(sort) : found;
}

/** Adapts a list for `useSyncExternalStore`, which needs the same array until something in the list changes. */
function watch<Name extends RecordName>(list: LiveList<RecordTypes[Name]>) {
  let records: readonly Stored<Name>[] = [];
  let isChanged = true;
  return {
    subscribe: (redraw: () => void) => {
      const listener = (_list: unknown, { deletions, insertions, modifications }: ListChange) => {
        // The database also calls a new listener once without any change.
        if (deletions.length || insertions.length || modifications.length) {
          isChanged = true;
          redraw();
        }
      };
      list.addListener(listener);
      return () => list.removeListener(listener);
    },
    records: () => {
      const present = list.slice();
      if (isChanged || present.length !== records.length || present.some((record, place) => record !== records[place])) {
        records = present;
        isChanged = false;
      }
      return records;
    },
  };
}

/** The matching records of a type. The component re-renders when they change. */
export function useQuery<Name extends RecordName>(type: Name, filter?: QueryFilter, sort?: readonly Sorting[]): readonly Stored<Name>[] {
  const question = JSON.stringify([type, filter, sort]);
  const open = () => ({ question, ...watch<Name>(listOf(type, filter, sort)) });
  const [current, setCurrent] = useState(open);
  if (current.question !== question) {
    setCurrent(open);
  }
  return useSyncExternalStore(current.subscribe, current.records);
}
