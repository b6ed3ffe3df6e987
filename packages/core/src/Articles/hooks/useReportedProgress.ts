import { useCallback } from 'react';
import { useStore } from 'react-redux';

import { type WithArticles } from '../articlesSlice';

/**
 * The function waits until no finished article is on its way to the server. What the server says earlier about the program is
 * of before: ticks would vanish, and the article would be suggested again.
 */
export function useReportedProgress(): () => Promise<void> {
  const store = useStore<WithArticles>();
  return useCallback(
    () =>
      new Promise((resolve) => {
        const isReported = () => store.getState().articles.reportsUnderWay === 0;
        if (isReported()) {
          resolve();
          return;
        }
        const stop = store.subscribe(() => {
          if (isReported()) {
            stop();
            resolve();
          }
        });
      }),
    [store],
  );
}
