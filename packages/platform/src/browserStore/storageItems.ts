const markIn =
  (storage: () => Storage) =>
  <Word extends string>(name: string) => ({
    get(): Word | null {
      try {
        return storage().getItem(name) as Word | null;
      } catch {
        return null; // The browser may refuse access to its storage.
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
        // The browser may refuse access to its storage. The app also works without the word.
      }
    },
  });

/**
 * A word that is kept outside IndexedDB, because a browser that finds its databases damaged deletes all of them at once. The word isn't
 * encrypted, so anybody who has the device can read it.
 */
export const localStorageItem = markIn(() => localStorage);

/** Like `localStorageItem`, but only for this tab: the value survives a reload, not the closing of the tab. */
export const sessionStorageItem = markIn(() => sessionStorage);
