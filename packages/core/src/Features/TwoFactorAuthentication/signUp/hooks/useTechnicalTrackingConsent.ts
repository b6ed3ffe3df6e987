/*
 * Holds the state of the consent checkbox and, when the user continues, writes the answer to the
 * shared metadata and then sends it to the server. `onSuccess` runs only after a 200 response.
 */
import { now } from '@kelvo/platform/clock';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';

import { useTwoFactorAuthContext } from '../../../../Account';
import { submitTrackingContentTimeStamp } from '../../../../Api';
import { PolicyTypeWithoutStrings } from '../../../../Language';
import { ScreenNames } from '../../../../Routes';
import { useError } from '../../hooks/useError';
import { useStepNavigation } from '../../hooks/useStepNavigation';

/** Asks whether we may use data about how the user uses the app. The answer is saved in both cases. */
export function useTechnicalTrackingConsent({ onSuccess }: { onSuccess?: () => void } = {}) {
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { captureError } = useError();
  const { open } = useStepNavigation();
  // Starts unticked, so continuing without touching the box counts as a refusal.
  const [trackingConsentAccepted, setTrackingConsentAccepted] = useState(false);
  const { mutate, isPending, isSuccess, isError } = useMutation({
    mutationFn: submitTrackingContentTimeStamp,
    onSuccess: ({ status }) => {
      if (status === 200) {
        onSuccess?.();
      }
    },
    onError: (error) => captureError({ error }),
  });
  return {
    trackingConsentAccepted,
    setTrackingConsentAccepted,
    trackingConsentLoading: isPending,
    trackingConsentSuccess: isSuccess,
    trackingConsentError: isError,
    handleLinkPressed: () => open(ScreenNames.Privacy, { policyType: PolicyTypeWithoutStrings.PRIVACY }),
    handleOnContinue: () => {
      // The timestamp is set for a refusal too, so `doNotTrack` alone holds the answer: an
      // unticked box gives `true`.
      const answer = { acceptedTrackingTimestamp: now().toISOString(), doNotTrack: !trackingConsentAccepted };
      // Does not wait for the server and is not undone on failure; another press replaces it with
      // a newer timestamp.
      updateUserMetaData(answer);
      mutate(answer);
    },
  };
}
