import { type ListChange } from '../types';

/** Compares a list before and after a change. A record that has moved counts as deleted at its old position and inserted at its new one. */
export function diffLists<R>(before: readonly R[], after: readonly R[], isModified: (row: R) => boolean): ListChange {
  const places = new Map(before.map((row, place) => [row, place]));
  const insertions: number[] = [];
  const modifications: number[] = [];
  let last = -1;
  after.forEach((row, place) => {
    const old = places.get(row);
    if (old === undefined || old < last) {
      insertions.push(place);
      return;
    }
    last = old;
    places.delete(row);
    if (isModified(row)) {
      modifications.push(place);
    }
  });
  return { deletions: [...places.values()].sort((a, b) => a - b), insertions, modifications };
}
