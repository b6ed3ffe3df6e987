import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import { fetchAccessTokenSuccess, getTrackingDataRetryActionCreator, getUserMetadataSuccess } from '../../../Account';
import { getAccessToken, type ServerMetadata } from '../../../Api';
import { fetchArticleRecipeListInit, fetchGoalsInit, fetchProgramsInit } from '../../../Articles';
import { authenticateSuccess } from '../../../Effects';
import { fetchFoodItemsInit } from '../../../FoodDatabase';

/**
 * Starts the downloads and uploads of a signed-in user, which continue in the background. Call `load` only after `useLoadUserData` has
 * succeeded, with the account that it has loaded: until then, the journal on this device may belong to another user.
 *
 * The request for the journal also tells the server that the user has written down their new recovery code. The server then invalidates the
 * code that was used to sign in. So the request must be sent after every sign-in, and never while a code is displayed.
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
