import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type DownloadedFoodItem } from '@kelvo/database';

import { serverNowMs, type ServerFilterGroup } from '../Api';
import { type AppAction, contentLanguageChanged, defineAction } from '../Effects';
import { storeFoodItems } from './storeFoodItems';

export const FoodItemsStatus = {
  IDLE: 'IDLE',
  FETCHING_FOOD_ITEMS: 'FETCHING_FOOD_ITEMS',
  FETCHING_FOOD_ITEM_FILTERS: 'FETCHING_FOOD_ITEM_FILTERS',
  ERROR: 'ERROR',
} as const;

const type = <const Name extends string>(name: Name) => `[foodItem] ${name}` as const;

export const fetchFoodItemsInit = defineAction(type('FETCH_FOOD_ITEMS'));
export const fetchFoodItemsPageSuccess = defineAction(
  type('FETCH_FOOD_ITEMS_PAGE_SUCCESS'),
  (foodItems: readonly DownloadedFoodItem[], next: number | null) => ({ foodItems, next }),
);
export const fetchFoodItemsSuccess = defineAction(type('FETCH_FOOD_ITEMS_SUCCESS'));
export const fetchFoodItemsFailed = defineAction(type('FETCH_FOOD_ITEMS_FAILED'), (error: unknown) => ({ error }));
export const fetchFoodItemFiltersPageSuccess = defineAction(
  type('FETCH_FOOD_ITEMS_FILTERS_PAGE_SUCCESS'),
  (next: number | null, filters: readonly ServerFilterGroup[], startedAt: number) => ({ next, filters, startedAt }),
);
export const fetchFoodItemFiltersPageFailed = defineAction(type('FETCH_FOOD_ITEMS_FILTERS_PAGE_FAILED'));
/** All filter groups are stored in the database. */
export const fetchFoodItemFiltersSuccess = defineAction(type('FETCH_FOOD_ITEMS_FILTERS_SUCCESS'));
export const fetchFoodItemFiltersNotNeeded = defineAction(type('SYNC_FOOD_ITEMS_FILTERS_NOT_NEEDED'));
export const setCanEditFoodItems = defineAction(type('SET_CAN_EDIT_FOOD_ITEMS'), (canEdit: boolean) => ({ canEdit }));

export interface FoodItemsState {
  status: keyof typeof FoodItemsStatus;
  /** Why the last page could not be loaded or the foods could not be stored. Null again when the next attempt starts or a page arrives. */
  foodItemsError: unknown;
  /** The next page to fetch; null after the last. */
  foodItemsPage: number | null;
  foodItemsToSync: readonly DownloadedFoodItem[];
  /** When the last complete download began, in seconds. Changes made during that download are therefore part of the next one. */
  timestamp: number | null;
  foodItemsStartedAt: number | null;
  foodItemFiltersPage: number | null;
  foodItemFiltersToSync: readonly ServerFilterGroup[];
  filtersLastFetchedTimestamp: number | null;
  filtersStartedAt: number | null;
  canEditFoodItems: boolean;
}
export interface WithFoodItems {
  foodItems: FoodItemsState;
}

export const initialFoodItemState: FoodItemsState = {
  status: 'IDLE',
  foodItemsError: null,
  foodItemsPage: 0,
  foodItemsToSync: [],
  timestamp: null,
  foodItemsStartedAt: null,
  foodItemFiltersPage: 0,
  foodItemFiltersToSync: [],
  filtersLastFetchedTimestamp: null,
  filtersStartedAt: null,
  canEditFoodItems: false,
};

/** True until all foods have been downloaded in the current language. `status` doesn't tell: the filters' download sets it, too. */
export const areFoodsStillToCome = ({ foodItems: { timestamp } }: WithFoodItems): boolean => timestamp === null;

export const nowInSeconds = (): number => Math.floor(serverNowMs() / 1000);

/** Updates `timestamp` only when all foods are stored: otherwise the missing foods would never be downloaded. */
function withStoredFoods(state: FoodItemsState): FoodItemsState {
  try {
    storeFoodItems(state.foodItemsToSync, { isFirst: !state.timestamp });
    return { ...state, status: 'IDLE', foodItemsError: null, foodItemsToSync: [], timestamp: state.foodItemsStartedAt };
  } catch (error) {
    SentryUtil.captureException(error, { extra: { step: 'storeFoodItems' } });
    return { ...state, status: 'ERROR', foodItemsError: error, foodItemsPage: 0, foodItemsToSync: [], foodItemsStartedAt: null };
  }
}

export function foodItems(state: FoodItemsState = initialFoodItemState, action: AppAction): FoodItemsState {
  if (setCanEditFoodItems.match(action)) {
    return { ...state, canEditFoodItems: action.canEdit };
  }
  if (fetchFoodItemsInit.match(action)) {
    // All pages have been downloaded already.
    if (state.foodItemsPage === null) {
      return state;
    }
    const foodItemsStartedAt = state.foodItemsStartedAt ?? nowInSeconds();
    return { ...state, status: 'FETCHING_FOOD_ITEMS', foodItemsError: null, foodItemsStartedAt };
  }
  if (fetchFoodItemsPageSuccess.match(action)) {
    const foodItemsToSync = [...state.foodItemsToSync, ...action.foodItems];
    return { ...state, foodItemsError: null, foodItemsToSync, foodItemsPage: action.next };
  }
  if (fetchFoodItemsSuccess.match(action)) {
    return withStoredFoods(state);
  }
  if (fetchFoodItemsFailed.match(action)) {
    return { ...state, status: 'ERROR', foodItemsError: action.error };
  }
  if (fetchFoodItemFiltersPageSuccess.match(action)) {
    return {
      ...state,
      status: 'FETCHING_FOOD_ITEM_FILTERS',
      foodItemFiltersToSync: [...state.foodItemFiltersToSync, ...action.filters],
      foodItemFiltersPage: action.next,
      filtersStartedAt: state.filtersStartedAt ?? action.startedAt,
    };
  }
  if (fetchFoodItemFiltersPageFailed.match(action) && state.foodItemFiltersPage === null) {
    // The groups arrived but could not be stored: they are fetched again with the next sign-in or start.
    return { ...state, status: 'IDLE', foodItemFiltersPage: 0, foodItemFiltersToSync: [], filtersStartedAt: null };
  }
  if (fetchFoodItemFiltersSuccess.match(action)) {
    return { ...state, status: 'IDLE', filtersLastFetchedTimestamp: state.filtersStartedAt };
  }
  if (fetchFoodItemFiltersNotNeeded.match(action)) {
    return { ...state, status: 'IDLE' };
  }
  return contentLanguageChanged.match(action) ? { ...state, timestamp: null, filtersLastFetchedTimestamp: null } : state;
}
