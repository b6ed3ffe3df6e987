/*
 * Finishes sign-up as soon as the component mounts. The completion date goes to the server first,
 * then the user's data is loaded, and its metadata is passed to the app data and to the caller. A
 * failure in either stage sets hasFailed, and tryAgain resumes at the stage that is still open.
 */
import { now } from '@kelvo/platform/clock';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import { useTwoFactorAuthContext } from '../../../../Account';
import { type ServerMetadata, submitOnboardingDoneOnDate } from '../../../../Api';
import { useAppDataInit } from '../../hooks/useAppDataInit';
import { useError } from '../../hooks/useError';
import { useLoadUserData } from '../../hooks/useLoadUserData';

/** Tells the server that sign-up is over, then loads what the app needs. */
export function useOnboardingCompletion({ onSuccess }: { onSuccess: (metadata: ServerMetadata) => void }) {
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const { captureError } = useError();
  const [isLoadFailed, setLoadFailed] = useState(false);
  const appData = useAppDataInit();
  const userData = useLoadUserData({
    onSuccess: (metadata) => {
      appData.load(metadata);
      onSuccess(metadata);
    },
    onError: () => setLoadFailed(true),
  });

  const { mutate, isPending, isSuccess, isError } = useMutation({
    mutationFn: async () => {
      const { data } = await submitOnboardingDoneOnDate({ onboardingDoneOnDate: now().toISOString() });
      // A response without the date counts as a failure, so the date is not saved locally and a
      // retry submits it again.
      if (typeof data.onboardingDoneOnDate !== 'string') {
        throw new Error('The server did not note the end of sign-up');
      }
      return data.onboardingDoneOnDate;
    },
    onSuccess: (onboardingDoneOnDate) => {
      updateUserMetaData({ onboardingDoneOnDate });
      userData.load();
    },
    onError: (error) => captureError({ error }),
  });

  const complete = () => {
    // With a date already noted, only the loading is left. After a failed load, a retry therefore
    // doesn't submit a second date.
    if (userMetaData?.onboardingDoneOnDate) {
      userData.load();
    } else {
      mutate();
    }
  };
  // The effect event sees the current values without being a dependency. Saving the date changes
  // userMetaData, and this must not start the process again.
  const begin = useEffectEvent(complete);
  useEffect(() => {
    begin();
  }, []);

  return {
    loading: isPending,
    sendOnboardingDoneDateLoadingSuccess: isSuccess,
    sendOnboardingDoneDateLoadingError: isError,
    /** True if finishing the sign-up or loading the user's data has failed. */
    hasFailed: isError || isLoadFailed,
    tryAgain: () => {
      // mutate resets its own error, but this flag would stay true.
      setLoadFailed(false);
      complete();
    },
  };
}
