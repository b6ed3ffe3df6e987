export interface Listeners<Arguments extends unknown[]> {
  /** Returns a function that removes the listener. If the same function is added twice, each addition must be removed separately. */
  add: (listener: (...values: Arguments) => void) => () => void;
  tell: (...values: Arguments) => void;
  count: () => number;
}

export function listenerList<Arguments extends unknown[] = []>(): Listeners<Arguments> {
  const entries = new Set<{ listener: (...values: Arguments) => void }>();
  return {
    add(listener) {
      const entry = { listener };
      entries.add(entry);
      return () => {
        entries.delete(entry);
      };
    },
    tell(...values) {
      // A listener that is added during this call is first called the next time.
      [...entries].forEach(({ listener }) => {
        listener(...values);
      });
    },
    count: () => entries.size,
  };
}
