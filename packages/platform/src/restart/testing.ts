/**
 * Replaces `location.reload` in a test that restarts the app. Like a real reload, it also ends all timers: otherwise the app would repeat
 * the reload for ever.
 */
export function mockReload(reload: () => void): void {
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
