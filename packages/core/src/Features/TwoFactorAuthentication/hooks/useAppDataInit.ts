import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import { fetchAccessTokenSuccess, getTrackingDataRetryActionCreator, getUserMetadataSuccess } from '../../../Account';
import { getAccessToken, type ServerMetadata } from '../../../Api';
import { fetchArticleRecipeListInit, fetchGoalsInit, fetchProgramsInit } from '../../../Articles';
import { authenticateSuccess } from '../../../Effects';
import { fetchFoodItemsInit } from '../../../FoodDatabase';

/**
 * Starts the downloads and uploads of a signed-in user, which go on in the background. Only once `useLoadUserData` has
 * succeeded, with the account that it has loaded: until then the journal on this device may be somebody else's.
 *
 * The request for the journal tells the server that the newest recovery code is noted, and ends the used one. So it must come
 * after every sign-in, and never while a code shows.
 */
export function useAppDataInit(): { load: (account: ServerMetadata) => void } {
  const dispatch = useDispatch();
  const load = useCallback(
    (account: ServerMetadata) => {
      // From here on the store counts the user as signed in.
      dispatch(fetchAccessTokenSuccess({ token: getAccessToken() }));
      dispatch(fetchProgramsInit());
      dispatch(getTrackingDataRetryActionCreator());
      dispatch(fetchFoodItemsInit());
      dispatch(getUserMetadataSuccess(account));
      dispatch(fetchArticleRecipeListInit());
      dispatch(authenticateSuccess());
      dispatch(fetchGoalsInit());
    },
    [dispatch],
  );
  return { load };
}
