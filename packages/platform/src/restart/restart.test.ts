import { beforeRestart, finishBeforeRestart, restartApp, saveEverything, startOver } from './index';

const reload = jest.fn();
beforeAll(() => {
  Object.assign(globalThis, { location: { reload } });
  // A restart goes on until the page ends, which this one never does.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick'] });
});

test('starts again only when everything is saved', async () => {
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

test('a step back in the history, which ends a reload under way, only delays it', () => {
  jest.clearAllTimers();
  const page = new EventTarget();
  Object.assign(globalThis, { addEventListener: page.addEventListener.bind(page) });
  reload.mockReset();
  startOver();
  expect(reload).toHaveBeenCalledTimes(1);
  page.dispatchEvent(new Event('popstate'));
  expect(reload).toHaveBeenCalledTimes(2);
  // Also one that nobody is told of.
  jest.advanceTimersByTime(2000);
  expect(reload).toHaveBeenCalledTimes(3);
  Reflect.deleteProperty(globalThis, 'addEventListener');
});

test('a disk that never answers keeps nobody waiting for ever', async () => {
  const stop = beforeRestart(() => new Promise(() => undefined));
  const failures = saveEverything();
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(failures).resolves.toHaveLength(1);
  stop();
});
