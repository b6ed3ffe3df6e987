/*
 * Connects account actions with the server and the device's database. The server's record is
 * written to the database, and the stored result returns to the state through `setAccountInfo`.
 * The user's changes and newly used foods go through `AccountInfoService.update` instead and
 * return as `accountInfoUpdateSuccess`, from which the reducer notes what to upload. The service
 * returns undefined on failure, which becomes `accountInfoUpdateFailed`, so the streams go on.
 */
import { from, map, mergeMap, of, switchMap, catchError, filter, timer } from 'rxjs';

import { type AppEpic, on, saveTrackingDataSuccessActionCreator } from '../Effects';
import {
  accountInfoUpdate,
  accountInfoUpdateFailed,
  accountInfoUpdateSuccess,
  getUserMetadata,
  getUserMetadataFailed,
  getUserMetadataSuccess,
  recentFoodIds,
  setAccountInfo,
  type WithAccountInfo,
} from './accountInfoSlice';
import { AccountInfoService } from './AccountInfoService';

const METADATA_DELAY_MS = 1000;

/** Each request is delayed by a second. If requests overlap, only the answer to the newest one counts. */
const getUpdatedUserMetadataEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(getUserMetadata),
    mergeMap(() => timer(METADATA_DELAY_MS)),
    switchMap(() =>
      from(server.getUserMetadata()).pipe(
        map(({ status, data }) =>
          status === 200 ? getUserMetadataSuccess(data) : getUserMetadataFailed(new Error('Error retrieving metadata')),
        ),
        catchError((error: unknown) => of(getUserMetadataFailed(error))),
      ),
    ),
  );

const synchronizeAccountInfoEpic: AppEpic<WithAccountInfo> = (actions, state) =>
  actions.pipe(
    on(getUserMetadataSuccess),
    map(({ authMetadata }) => {
      // Passes the fields that still wait for upload, so that the server's older values don't
      // overwrite them in the database.
      const account = AccountInfoService.synchronize(authMetadata, state.value.accountInfo.changedFields);
      return account ? setAccountInfo(account) : accountInfoUpdateFailed();
    }),
  );

const updateAccountInfoEpic: AppEpic = (actions) =>
  actions.pipe(
    on(accountInfoUpdate),
    map(({ args }) => {
      const account = AccountInfoService.update(args);
      return account ? accountInfoUpdateSuccess(account) : accountInfoUpdateFailed();
    }),
  );

const addRecentlyUsedFoodItemsEpic: AppEpic<WithAccountInfo> = (actions, state) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator),
    map(({ trackingDataToPost }) => trackingDataToPost.filter(({ trackingType }) => trackingType === 'food')),
    filter((meals) => meals.length > 0),
    map((meals) => {
      const { accountInfo } = state.value;
      // Only the first 11 ids count as known. A food further back is put at the front again.
      const known = new Set(recentFoodIds(accountInfo));
      const foods = meals.flatMap(({ mealItems }) => [...(mealItems[0]?.foodItemSchemas ?? []), ...(mealItems[0]?.customFoodItems ?? [])]);
      const added = foods.map((food) => String(food.getId())).filter((id) => !known.has(id));
      if (added.length === 0) {
        // Nothing is written, but the save still ends in a success action.
        return accountInfoUpdateSuccess(accountInfo);
      }
      // Reversed, so foods "3097" and "12" are stored as "12", "3097", before the older ids.
      const account = AccountInfoService.update({ foodItemRecentlyUsedIds: [...added.reverse(), ...accountInfo.foodItemRecentlyUsedIds] });
      return account ? accountInfoUpdateSuccess(account) : accountInfoUpdateFailed();
    }),
  );

export const accountInfoEpics: readonly AppEpic<WithAccountInfo>[] = [
  getUpdatedUserMetadataEpic,
  updateAccountInfoEpic,
  addRecentlyUsedFoodItemsEpic,
  synchronizeAccountInfoEpic,
];
