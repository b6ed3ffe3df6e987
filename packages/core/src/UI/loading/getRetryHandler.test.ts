/*
 * Runs the retry handler on results of real queries: one fails only when refreshed, the other on
 * its first load. The `asked` list records each run of a query function, which shows what was
 * refetched.
 */
import { QueryClient, QueryObserver } from '@tanstack/react-query';

import { getRetryHandler } from '.';

test('offers a retry only for data that was never loaded, and refetches only that', async () => {
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  const asked: string[] = [];
  let isDown = false;
  const load = async (name: string) => {
    const queryFn = async () => {
      asked.push(name);
      if (isDown) {
        throw new Error('Network Error');
      }
      return name;
    };
    // Disabled, so that subscribing fetches nothing and `asked` holds explicit refetches only.
    const observer = new QueryObserver(client, { queryKey: [name], queryFn, enabled: false });
    observer.subscribe(() => undefined);
    await observer.refetch();
    return observer;
  };
  const soup = await load('soup');
  isDown = true;
  await soup.refetch();
  expect(soup.getCurrentResult()).toMatchObject({ isError: true, data: 'soup' });
  expect(getRetryHandler(soup.getCurrentResult())).toBeUndefined();

  const stew = await load('stew');
  const retry = getRetryHandler(soup.getCurrentResult(), stew.getCurrentResult());
  asked.length = 0;
  isDown = false;
  retry?.();
  // The handler returns no promise, so this gives the query function a turn to run.
  await new Promise(setImmediate);
  expect(asked).toEqual(['stew']);
});
