import { catchError, concatMap, defer, EMPTY, filter, from, map, mergeMap, of, switchMap } from 'rxjs';

import { type AppEpic, authenticateSuccess, on } from '../../Effects';
import {
  fetchArticleFoodItemsComplete,
  fetchArticleFoodItemsFailed,
  fetchArticleFoodItemsInit,
  fetchFoodListFilters,
  type FoodListFilters,
  foodListFiltersFetched,
  foodListFiltersSent,
  setFoodListFilters,
} from '../articlesActions';
import { ArticlesDBService } from '../content/ArticlesDBService';
import { type WithArticles } from '../articlesSlice';
import { pagesOf } from '../content/contentEpics';

/** Each page is stored as it comes, so that the first foods show at once. */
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

const hiddenTagsOf = ({ tagFiltersById }: FoodListFilters): number[] =>
  Object.entries(tagFiltersById).flatMap(([id, isHidden]) => (isHidden ? Number(id) : []));

/** One after the other: two quick changes must arrive in the order in which they were made. */
const sendFoodListFiltersEpic: AppEpic<WithArticles> = (actions, state, { server }) =>
  actions.pipe(
    on(setFoodListFilters, fetchFoodListFilters, authenticateSuccess),
    mergeMap(() => state.value.articles.unsentFoodListFilters),
    concatMap((articleId) => {
      const { unsentFoodListFilters, foodListFiltersByArticleId } = state.value.articles;
      const filters = foodListFiltersByArticleId[articleId];
      if (!filters || !unsentFoodListFilters.includes(articleId)) {
        return EMPTY;
      }
      return defer(() => server.patchFoodListFiltersCall(articleId, hiddenTagsOf(filters))).pipe(
        map(() => foodListFiltersSent(articleId, filters)),
        catchError(() => EMPTY), // sent again with the next start
      );
    }),
  );

const fetchFoodListFiltersEpic: AppEpic<WithArticles> = (actions, state, { server }) =>
  actions.pipe(
    on(fetchFoodListFilters),
    mergeMap(({ articleId }) => {
      const before = state.value.articles.foodListFiltersByArticleId[articleId];
      return from(server.getFoodListFiltersCall(articleId)).pipe(
        map(({ data: { hiddenTags } }) => {
          const tagFiltersById = Object.fromEntries(hiddenTags.map((id) => [id, true]));
          const filters = { foodGroupFiltersById: {}, tagFiltersById, allFilterItemsVisible: hiddenTags.length === 0 };
          return foodListFiltersFetched(articleId, filters, before);
        }),
        catchError(() => EMPTY), // the known filters stay
      );
    }),
  );

export const foodListEpics: readonly AppEpic<WithArticles>[] = [
  fetchArticleFoodItemsEpic,
  sendFoodListFiltersEpic,
  fetchFoodListFiltersEpic,
];
