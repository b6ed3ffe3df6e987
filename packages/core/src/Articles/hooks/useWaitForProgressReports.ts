import { useCallback } from 'react';
import { useStore } from 'react-redux';

import { type WithArticles } from '../articlesSlice';

/**
 * Returns a function that waits until all progress reports have been answered. Program data that is requested earlier may be outdated: the
 * tick of an article that was just finished would vanish, and the article would be suggested again.
 */
export function useWaitForProgressReports(): () => Promise<void> {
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
