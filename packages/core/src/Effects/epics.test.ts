import { defer, map, of, throwError } from 'rxjs';

import { type AppEpic, defineAction, on, retryUntilSuccess } from '.';
import { startStore } from './testing';

const save = defineAction('save', (text: string) => ({ text }));
const saved = defineAction('saved', (text: string) => ({ text }));
const noticed = defineAction('noticed');

test('after an error, the epic handles the next action, and other epics are not affected', () => {
  const faulty: AppEpic = (actions) =>
    actions.pipe(
      on(save),
      map(({ text }) => {
        if (text === 'bad') {
          throw new Error('a fault');
        }
        return saved(text);
      }),
    );
  const other: AppEpic = (actions) =>
    actions.pipe(
      on(save),
      map(() => noticed()),
    );
  const { dispatch, seen } = startStore(() => null, [faulty, other]);
  ['bad', 'good'].forEach((text) => dispatch(save(text)));
  expect(seen).toContainEqual(saved('good'));
  expect(seen.filter(noticed.match)).toHaveLength(2);
});

test('retryUntilSuccess retries until the request succeeds, even after days offline', () => {
  jest.useFakeTimers();
  const failed = defineAction('failed', (error: unknown) => ({ error }));
  const seen: string[] = [];
  let isOnline = false;
  const ask = () => defer(() => (isOnline ? of(noticed()) : throwError(() => new Error('Network Error'))));
  retryUntilSuccess(ask, failed).subscribe(({ type }) => seen.push(type));
  jest.advanceTimersByTime(4000);
  expect(seen).toEqual(['failed', 'failed']);
  jest.advanceTimersByTime(100 * 3_600_000);
  isOnline = true;
  jest.advanceTimersByTime(60_000);
  expect(seen.at(-1)).toBe('noticed');
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
