const markIn =
  (storage: () => Storage) =>
  <Word extends string>(name: string) => ({
    get(): Word | null {
      try {
        return storage().getItem(name) as Word | null;
      } catch {
        return null; // A browser may refuse to keep anything.
      }
    },
    set(word: Word | null): void {
      try {
        if (word) {
          storage().setItem(name, word);
        } else {
          storage().removeItem(name);
        }
      } catch {
        // As above. The app does without.
      }
    },
  });

/**
 * A word that lies outside of the browser's databases: when it finds those damaged, it throws all of them away at once. Anybody
 * who has the device can read it.
 */
export const outsideMark = markIn(() => localStorage);

/** A word for the next run in the same tab. */
export const tabMark = markIn(() => sessionStorage);
