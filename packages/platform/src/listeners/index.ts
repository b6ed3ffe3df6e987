export interface Listeners<Arguments extends unknown[]> {
  /** The same function may be added twice; each addition is ended by itself. */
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
      // Whoever joins while the others are told waits for the next time.
      [...entries].forEach(({ listener }) => {
        listener(...values);
      });
    },
    count: () => entries.size,
  };
}
