/**
 * Gives a test that restarts the app a page to reload. Its timers end with the reload, as those of a real page do: the app would else go
 * on asking for one for ever.
 */
export function onReload(reload: () => void): void {
  const timers = jest.spyOn(globalThis, 'setTimeout');
  const end = () => {
    timers.mock.results.forEach(({ value }) => clearTimeout(value as number));
    timers.mockRestore();
  };
  const location = {
    reload() {
      reload();
      queueMicrotask(end);
    },
  };
  Object.assign(globalThis, { location });
}
