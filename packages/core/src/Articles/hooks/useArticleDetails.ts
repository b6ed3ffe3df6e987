import { useDispatch } from 'react-redux';

import { patchArticleProgressInit } from '../articlesActions';
import { emitProgressUpdate } from '../progressUpdate';
import { type ShownArticle } from '../reader/kinds';
import { useArticleData } from './useArticleData';

interface Options {
  /** What the caller already knows about the article. */
  articleDefaults: ShownArticle;
  programId?: number;
  onGoBack: () => void;
}

/** Loads the article. `onFinish` reports it as finished and goes back. */
export function useArticleDetails({ articleDefaults, programId, onGoBack }: Options) {
  const dispatch = useDispatch();
  const { id } = articleDefaults;
  const { article: loaded, ...state } = useArticleData({ id });
  const onFinish = () => {
    if (programId && id) {
      dispatch(patchArticleProgressInit({ articleId: id, programId, progress: 1 }));
      if (loaded && Number(loaded.progress ?? 0) !== 1) {
        emitProgressUpdate(loaded);
      }
    }
    onGoBack();
  };
  const article: ShownArticle = { ...articleDefaults, ...loaded };
  return { article, onFinish, ...state };
}
