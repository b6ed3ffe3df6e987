import { isAxiosError } from 'axios';
import { catchError, defer, map, mergeMap, of, timeout } from 'rxjs';

import { type AppAction, type AppEpic, defineAction, on } from '../../Effects';

const type = <const Name extends string>(name: Name) => `[suggested_article] ${name}` as const;

export const fetchSuggestedArticle = defineAction(type('FETCH_SUGGESTED_ARTICLE'), (programId: number) => ({ programId }));
const fetchSuggestedArticleSuccess = defineAction(type('FETCH_SUGGESTED_ARTICLE_SUCCESS'), (articleId?: number) => ({ articleId }));
const fetchSuggestedArticleFailed = defineAction(type('FETCH_SUGGESTED_ARTICLE_FAILED'), (error: unknown) => ({ error }));
/** No screen uses this yet. @unread */
export const setPreviousSuggestedArticleRead = defineAction(type('SET_PREVIOUS_SUGGESTED_ARTICLE_READ'));

interface SuggestedArticleState {
  /** Missing when the program has nothing to suggest. */
  articleId?: number | null;
  isFetching: boolean;
  error: unknown;
  previousArticleRead: boolean;
}
interface WithSuggestedArticle {
  suggestedArticle: SuggestedArticleState;
}

export function suggestedArticleReducer(
  state: SuggestedArticleState = { articleId: null, isFetching: false, error: null, previousArticleRead: false },
  action: AppAction,
): SuggestedArticleState {
  if (fetchSuggestedArticle.match(action)) {
    return { ...state, isFetching: true };
  }
  if (fetchSuggestedArticleSuccess.match(action)) {
    return { ...state, isFetching: false, articleId: action.articleId };
  }
  if (fetchSuggestedArticleFailed.match(action)) {
    return { ...state, isFetching: false, error: action.error };
  }
  return setPreviousSuggestedArticleRead.match(action) ? { ...state, previousArticleRead: true } : state;
}

export const getSuggestedArticleId = ({ suggestedArticle }: WithSuggestedArticle) => suggestedArticle.articleId;
export const getIsFetchingSuggestedArticle = ({ suggestedArticle }: WithSuggestedArticle) => suggestedArticle.isFetching;
/** No screen uses this yet. @unread */
export const getPreviousSuggestedArticleRead = ({ suggestedArticle }: WithSuggestedArticle) => suggestedArticle.previousArticleRead;

const nothingToSuggest = (error: unknown) => isAxiosError(error) && error.response?.status === 404;

const fetchSuggestedArticleEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(fetchSuggestedArticle),
    mergeMap(({ programId }) =>
      defer(() => server.getSuggestedArticle(programId)).pipe(
        timeout(5500),
        map(({ data }) => fetchSuggestedArticleSuccess(data.id)),
        catchError((error: unknown) => of(nothingToSuggest(error) ? fetchSuggestedArticleSuccess() : fetchSuggestedArticleFailed(error))),
      ),
    ),
  );

export const suggestedArticleEpics: readonly AppEpic[] = [fetchSuggestedArticleEpic];
