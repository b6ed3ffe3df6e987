import { beforeRestart, finishBeforeRestart, restartApp, saveEverything, restartWithoutSaving } from './index';

const reload = jest.fn();
beforeAll(() => {
  Object.assign(globalThis, { location: { reload } });
  // `restartWithoutSaving` repeats the reload until the page ends, which never happens in a test.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
});

test('restarts only when everything is saved', async () => {
  const done: string[] = [];
  const later = (name: string) =>
    new Promise<void>((resolve) => {
      setImmediate(() => {
        done.push(name);
        resolve();
      });
    });
  const stop = beforeRestart(async () => {
    await later('task');
    void finishBeforeRestart(later('write begun by the task'));
  });
  reload.mockImplementation(() => done.push('reload'));
  await restartApp();
  expect(done).toEqual(['task', 'write begun by the task', 'reload']);

  reload.mockClear();
  beforeRestart(() => Promise.reject(new Error('disk full')));
  await expect(restartApp()).rejects.toThrow('not everything could be saved');
  expect(reload).not.toHaveBeenCalled();
  stop();
});

test('repeats the reload when a step back in the history has cancelled it', () => {
  jest.clearAllTimers();
  const page = new EventTarget();
  Object.assign(globalThis, { addEventListener: page.addEventListener.bind(page) });
  reload.mockReset();
  restartWithoutSaving();
  expect(reload).toHaveBeenCalledTimes(1);
  page.dispatchEvent(new Event('popstate'));
  expect(reload).toHaveBeenCalledTimes(2);
  // The reload is also repeated when it was cancelled without an event.
  jest.advanceTimersByTime(2000);
  expect(reload).toHaveBeenCalledTimes(3);
  Reflect.deleteProperty(globalThis, 'addEventListener');
});

test('stops waiting for a disk that never answers, and reports the failure', async () => {
  const stop = beforeRestart(() => new Promise(() => undefined));
  const failures = saveEverything();
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(failures).resolves.toHaveLength(1);
  stop();
});
