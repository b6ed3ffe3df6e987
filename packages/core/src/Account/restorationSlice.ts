/*
 * Defines the actions of the account download and the reducer that records its progress. The
 * journal's epic reads the page to request from this state, and each success action writes the
 * following one, so the reducer decides where the download continues and when it ends.
 */
import { type AppAction, defineAction } from '../Effects';
import { getUserMetadata, getUserMetadataFailed, getUserMetadataSuccess } from './accountInfoSlice';

/**
 * Keeps the literal type: `type('A')` has the type "[account restoration] A", not just string.
 */
const type = <const Name extends string>(name: Name) => `[account restoration] ${name}` as const;

export const getTrackingDataRetryActionCreator = defineAction(type('GET_TRACKING_DATA_RETRY'));
export const getTrackingDataPageSuccessActionCreator = defineAction(
  type('GET_TRACKING_DATA_PAGE_SUCCESS'),
  (next: number | null, trackingData: readonly { realmIdString: string }[], hasNewEntries: boolean = false) => ({
    next,
    trackingData,
    hasNewEntries,
  }),
);
/**
 * The reducer has no case for this action: the page number stays, so the next request repeats the
 * failed page.
 */
export const getTrackingDataPageFailed = defineAction(type('GET_TRACKING_DATA_PAGE_FAILED'));
export const getCustomFoodItemsActionRetryCreator = defineAction(type('GET_CUSTOM_FOOD_ITEMS_RETRY'));
export const getCustomFoodItemsSuccessActionCreator = defineAction(
  type('GET_CUSTOM_FOOD_ITEMS_SUCCESS'),
  (customFoodItems: readonly object[]) => ({
    customFoodItems,
  }),
);

export interface AccountRestorationState {
  /** The account is being downloaded. Nothing is uploaded meanwhile. */
  isFetching: boolean;
  /** The next page of the journal's download; null after the last. */
  trackingDataPage: number | null;
  /** The download has brought entries that the device didn't hold. */
  hasNewEntries: boolean;
  trackingDataStatus: 'EMPTY' | 'FETCHING' | 'SUCCESS';
  didRequest: boolean;
  isConfirmed: boolean;
}
export interface WithAccountRestoration {
  accountRestoration: AccountRestorationState;
}

/**
 * Page 0 makes the first offset 0. With null, the download would count as finished before it
 * began.
 */
const initialState: AccountRestorationState = {
  isFetching: false,
  trackingDataPage: 0,
  hasNewEntries: false,
  trackingDataStatus: 'EMPTY',
  didRequest: false,
  isConfirmed: false,
};

export function accountRestoration(state: AccountRestorationState = initialState, action: AppAction): AccountRestorationState {
  if (getTrackingDataRetryActionCreator.match(action)) {
    return { ...state, isFetching: true, trackingDataStatus: 'FETCHING' };
  }
  if (getTrackingDataPageSuccessActionCreator.match(action)) {
    // Once true, the flag stays true: a page with new entries followed by one without still gives
    // true.
    return { ...state, trackingDataPage: action.next, hasNewEntries: state.hasNewEntries || action.hasNewEntries };
  }
  if (getUserMetadata.match(action) || getCustomFoodItemsActionRetryCreator.match(action)) {
    return { ...state, isFetching: true };
  }
  const isOver =
    getUserMetadataSuccess.match(action) || getUserMetadataFailed.match(action) || getCustomFoodItemsSuccessActionCreator.match(action);
  // Any other action returns the same object, so a comparison by reference sees no change.
  return isOver ? { ...state, isFetching: false } : state;
}
