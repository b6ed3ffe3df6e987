import { catchError, concatMap, defer, filter, from, map, mergeMap, type Observable, of, switchMap, timeout } from 'rxjs';

import { type DietVersion } from '../../Api';
import { type WithDiet } from '../../Diet';
import { type AppAction, type AppEpic, authenticateSuccess, on } from '../../Effects';
import {
  fetchArticleFoodItemsComplete,
  fetchArticleFoodItemsFailed,
  fetchArticleFoodItemsInit,
  fetchFoodListFilters,
  type FoodListFilters,
  foodListFiltersFailed,
  foodListFiltersFetched,
  setFoodListFilters,
} from '../articlesActions';
import { ArticlesDBService } from '../content/ArticlesDBService';
import { type WithArticles } from '../articlesSlice';
import { ANSWER_MS, pagesOf } from '../content/contentEpics';

type State = WithArticles & WithDiet;

/** Stores each page as soon as it arrives, so that the first foods show at once. */
const fetchArticleFoodItemsEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(fetchArticleFoodItemsInit),
    switchMap(({ articleId }) =>
      pagesOf((page) => server.getArticleFoodItems({ articleId, ...page })).pipe(
        map(({ items, next }) => {
          if (!ArticlesDBService.storeArticleFoodListItems({ articleId, foodListItems: items })) {
            throw new Error('A page of the food list could not be stored');
          }
          return next;
        }),
        filter((next) => next === null),
        map(() => fetchArticleFoodItemsComplete({ articleId })),
        catchError(() => of(fetchArticleFoodItemsFailed({ articleId }))),
      ),
    ),
  );

const filtersOf = (hiddenTags: readonly number[], diet: DietVersion): FoodListFilters => ({
  foodGroupFiltersById: {},
  tagFiltersById: Object.fromEntries(hiddenTags.map((id) => [id, true])),
  allFilterItemsVisible: hiddenTags.length === 0,
  diet,
});

/**
 * Applies the user's choice to the server's list of hidden tags. The list on this device must not simply replace the server's, because
 * another device or the questionnaire may have added tags since. Tags that the user switched off before the last change of their diet stay
 * hidden.
 */
function withChoice(hiddenTags: readonly number[], { tagFiltersById, diet }: FoodListFilters, present: DietVersion): number[] {
  const chosen = Object.entries(tagFiltersById).map(([id, isHidden]) => ({ id: Number(id), isHidden }));
  const shown = new Set(diet === present ? chosen.flatMap(({ id, isHidden }) => (isHidden ? [] : id)) : []);
  const hidden = chosen.flatMap(({ id, isHidden }) => (isHidden ? id : []));
  return [...new Set([...hiddenTags, ...hidden])].filter((id) => !shown.has(id));
}

/** Synchronises one list after the other, because two quick changes must reach the server in the order in which they were made. */
const syncFoodListFiltersEpic: AppEpic<State> = (actions, state, { server }) => {
  const sync = (articleId: number): Observable<AppAction> => {
    const { version } = state.value.diet;
    const { unsentFoodListFilters, foodListFiltersByArticleId } = state.value.articles;
    const known = foodListFiltersByArticleId[articleId];
    const choice = unsentFoodListFilters.includes(articleId) ? known : undefined;
    return from(server.getFoodListFiltersCall(articleId)).pipe(
      timeout(ANSWER_MS),
      mergeMap(({ data: { hiddenTags } }) => {
        if (!choice) {
          return of(hiddenTags);
        }
        const all = withChoice(hiddenTags, choice, version);
        return from(server.patchFoodListFiltersCall(articleId, all)).pipe(
          timeout(ANSWER_MS),
          map(() => all),
        );
      }),
      map((hiddenTags) => foodListFiltersFetched(articleId, filtersOf(hiddenTags, version), known)),
      catchError(() => of(foodListFiltersFailed(articleId))), // retried when the list is opened, or at the next start
    );
  };
  return actions.pipe(
    on(setFoodListFilters, fetchFoodListFilters, authenticateSuccess),
    mergeMap((action) => (authenticateSuccess.match(action) ? state.value.articles.unsentFoodListFilters : [action.articleId])),
    concatMap((articleId) => defer(() => sync(articleId))),
  );
};

export const foodListEpics: readonly AppEpic<State>[] = [fetchArticleFoodItemsEpic, syncFoodListFiltersEpic];
