import { catchError, defer, map, mergeMap, of, timeout } from 'rxjs';

import { type AppEpic, appHasComeForeground, authenticateSuccess, on } from '../../Effects';
import { patchArticleProgressFailed, patchArticleProgressInit, patchArticleProgressSuccess } from '../articlesActions';
import { type WithArticles } from '../articlesSlice';
import { ANSWER_MS } from './contentEpics';

const patchArticleProgressEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(patchArticleProgressInit),
    mergeMap(({ payload }) => {
      const { articleId: id, progress, rating, feedback } = payload;
      return defer(() => server.patchArticleProgress({ id, progress, rating, feedback })).pipe(
        timeout(ANSWER_MS),
        map(({ status, data }) => {
          if (status === 200 || status === 204) {
            return patchArticleProgressSuccess(payload);
          }
          const { detail, reason, message } = (data ?? {}) as Record<string, string | undefined>;
          throw new Error(detail ?? reason ?? message);
        }),
        catchError((error: unknown) => of(patchArticleProgressFailed(error))),
      );
    }),
  );

/** Retries unconfirmed reports, for example from offline use, when the user returns to the app and after each start or sign-in. */
const retryArticleProgressEpic: AppEpic<WithArticles> = (actions, state) =>
  actions.pipe(
    on(authenticateSuccess, appHasComeForeground),
    mergeMap(() => Object.values(state.value.articles.unsentProgress).map((report) => patchArticleProgressInit(report))),
  );

export const progressEpics: readonly AppEpic<WithArticles>[] = [patchArticleProgressEpic, retryArticleProgressEpic];
