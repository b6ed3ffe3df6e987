import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase, type Stored } from '@kelvo/database';
import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import { patchArticleProgressInit } from '../articlesActions';
import { isArticleCompleted } from '../model/progress';

const rounded = (progress: number) => Math.round(progress * 100) / 100;

interface Rating {
  rating?: number;
  feedback?: string;
}

/** Returns a function that stores the reading progress and, for an article of a program, reports it. The progress never decreases. */
export function useStoredProgress(article: Stored<'Article'> | null | undefined, programId?: number) {
  const dispatch = useDispatch();
  return useCallback(
    (progress: number, rating: Rating = {}) => {
      if (!article || isArticleCompleted(article.progress) || rounded(article.progress) >= rounded(progress)) {
        return;
      }
      const { id } = article;
      try {
        localDatabase.write(() => localDatabase.create('Article', { id, progress }, 'all'));
      } catch (error) {
        SentryUtil.captureException(error, { extra: { step: 'storeProgress' } }); // the report below must still be sent
      }
      if (programId) {
        dispatch(patchArticleProgressInit({ articleId: id, programId, progress, ...rating }));
      }
    },
    [article, programId, dispatch],
  );
}
