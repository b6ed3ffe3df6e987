import { plainStore } from '@kelvo/platform/keyValueStore';
import { useCallback, useEffect, useRef, useState } from 'react';

/** State that is saved in `plainStore` under `key`. If saving fails, the state does not change. */
export function useSavedState<Value>(key: string, initial: Value): [value: Value, update: (value: Value) => Promise<void>] {
  const [value, setValue] = useState(initial);
  /** The key that was written last. A read that is still running must not overwrite the newer value. */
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
        // The state keeps its current value.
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
        // The state does not change, so the user sees that saving has failed.
      }
    },
    [key],
  );
  return [value, update];
}
