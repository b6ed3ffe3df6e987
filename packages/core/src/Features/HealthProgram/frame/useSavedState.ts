import { plainStore } from '@kelvo/platform/keyValueStore';
import { useCallback, useEffect, useRef, useState } from 'react';

/** A value that outlives the app, under a key of the plain store. What can't be written doesn't change. */
export function useSavedState<Value>(key: string, initial: Value): [value: Value, update: (value: Value) => Promise<void>] {
  const [value, setValue] = useState(initial);
  /** The key whose value is newer than what is being read. */
  const written = useRef<string>(undefined);
  useEffect(() => {
    let isWanted = true;
    const read = async () => {
      try {
        const text = await plainStore.get(key);
        if (text && isWanted && written.current !== key) {
          setValue(JSON.parse(text) as Value);
        }
      } catch {
        // It stays as it is.
      }
    };
    void read();
    return () => {
      isWanted = false;
    };
  }, [key]);
  const update = useCallback(
    async (next: Value) => {
      written.current = key;
      try {
        await plainStore.set(key, JSON.stringify(next));
        setValue(next);
      } catch {
        // The user sees that nothing has changed.
      }
    },
    [key],
  );
  return [value, update];
}
