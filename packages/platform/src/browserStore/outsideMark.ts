/**
 * A word that lies outside of the browser's databases: when it finds those damaged, it throws all of them away at once. Anybody
 * who has the device can read it.
 */
export const outsideMark = <Word extends string>(name: string) => ({
  get(): Word | null {
    try {
      return localStorage.getItem(name) as Word | null;
    } catch {
      return null; // A browser may refuse to keep anything.
    }
  },
  set(word: Word | null): void {
    try {
      if (word) {
        localStorage.setItem(name, word);
      } else {
        localStorage.removeItem(name);
      }
    } catch {
      // As above. The app does without.
    }
  },
});
