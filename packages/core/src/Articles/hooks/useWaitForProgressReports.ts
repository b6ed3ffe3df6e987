import { network } from '@kelvo/platform/network';
import { useCallback } from 'react';
import { useStore } from 'react-redux';

import { patchArticleProgressInit, type ProgressReport } from '../articlesActions';
import { type WithArticles } from '../articlesSlice';

/** Failed reports that were sent again here. Each is repeated only once per start, because the server may always refuse it. */
const repeated = new WeakSet<ProgressReport>();

/**
 * Returns a function that waits until all progress reports have been answered, and sends failed ones once more. Program data that is
 * requested earlier may be outdated: the tick of an article that was just finished would vanish, and the article would be suggested again.
 */
export function useWaitForProgressReports(): () => Promise<void> {
  const store = useStore<WithArticles>();
  return useCallback(async () => {
    const isReported = () => store.getState().articles.reportsUnderWay === 0;
    const allAnswered = () =>
      new Promise<void>((resolve) => {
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
      });
    const unsent = () => Object.values(store.getState().articles.unsentProgress).filter((report) => !repeated.has(report));

    await allAnswered();
    // Several queries call this at once, and again for each retry. Only one of them sends the reports, and none does while offline.
    if (unsent().length > 0 && (await network.fetchRecent()).isConnected && isReported()) {
      unsent().forEach((report) => {
        repeated.add(report);
        store.dispatch(patchArticleProgressInit(report));
      });
    }
    await allAnswered();
  }, [store]);
}
