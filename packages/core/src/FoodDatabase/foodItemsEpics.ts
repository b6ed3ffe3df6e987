import { EMPTY, filter, from, map, mergeMap, switchMap, timeout } from 'rxjs';

import { type AppEpic, authenticateSuccess, on, retryUntilSuccess } from '../Effects';
import {
  fetchFoodItemFiltersNotNeeded,
  fetchFoodItemFiltersPageFailed,
  fetchFoodItemFiltersPageSuccess,
  fetchFoodItemFiltersSuccess,
  fetchFoodItemsFailed,
  fetchFoodItemsInit,
  fetchFoodItemsPageSuccess,
  fetchFoodItemsSuccess,
  nowInSeconds,
  type WithFoodItems,
} from './foodItemsSlice';
import { FoodItemDBService } from './FoodItemDBService';

const FOODS = { limit: 100, timeout: 6000 };
const FILTERS = { limit: 50, timeout: 5500 };

const fetchFoodItemsPageEpic: AppEpic<WithFoodItems> = (actions, state, { server }) =>
  actions.pipe(
    on(fetchFoodItemsInit, fetchFoodItemsPageSuccess),
    switchMap(() =>
      retryUntilSuccess(() => {
        const { foodItemsPage: page, timestamp } = state.value.foodItems;
        if (page === null) {
          return EMPTY;
        }
        return from(server.getFoodItems({ limit: FOODS.limit, offset: page * FOODS.limit, timestamp })).pipe(
          timeout(FOODS.timeout),
          map(({ data }) => fetchFoodItemsPageSuccess(data.results, data.next ? page + 1 : null)),
        );
      }, fetchFoodItemsFailed),
    ),
  );

const fetchFoodItemsEpic: AppEpic = (actions) =>
  actions.pipe(
    on(fetchFoodItemsPageSuccess),
    filter(({ next }) => next === null),
    map(() => fetchFoodItemsSuccess()),
  );

const fetchFoodItemsFilterPageGroups: AppEpic<WithFoodItems> = (actions, state, { server }) =>
  actions.pipe(
    on(authenticateSuccess, fetchFoodItemFiltersPageSuccess),
    switchMap(() =>
      retryUntilSuccess(() => {
        const { foodItemFiltersPage: page, filtersLastFetchedTimestamp: timestamp } = state.value.foodItems;
        if (page === null) {
          return EMPTY;
        }
        const startedAt = nowInSeconds();
        return from(server.getFoodItemFilters({ limit: FILTERS.limit, offset: page * FILTERS.limit, timestamp })).pipe(
          timeout(FILTERS.timeout),
          map(({ data }) => fetchFoodItemFiltersPageSuccess(data.next ? page + 1 : null, data.results, startedAt)),
        );
      }, fetchFoodItemFiltersPageFailed),
    ),
  );

/** Stores the groups after the last page. Only then does the download count as complete. */
const storeFoodItemFiltersEpic: AppEpic<WithFoodItems> = (actions, state) =>
  actions.pipe(
    on(fetchFoodItemFiltersPageSuccess),
    filter(({ next }) => next === null),
    mergeMap(async () => {
      const groups = state.value.foodItems.foodItemFiltersToSync;
      if (groups.length === 0) {
        return fetchFoodItemFiltersNotNeeded();
      }
      try {
        await FoodItemDBService.createOrUpdateFilters(groups);
        return fetchFoodItemFiltersSuccess();
      } catch {
        return fetchFoodItemFiltersPageFailed();
      }
    }),
  );

export const foodItemsEpics: readonly AppEpic<WithFoodItems>[] = [
  fetchFoodItemsPageEpic,
  fetchFoodItemsEpic,
  fetchFoodItemsFilterPageGroups,
  storeFoodItemFiltersEpic,
];
