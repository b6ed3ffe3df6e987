import { useMutation } from '@tanstack/react-query';

import { useTwoFactorAuthContext, userGroupFlags } from '../../../Account';
import { updateUserMetaData } from '../../../Api';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../Routes';
import { useError } from '../hooks/useError';
import { useMetadata } from '../hooks/useMetadata';
import { useStepNavigation } from '../hooks/useStepNavigation';
import { chosenDisease } from '../signUp/model/chosenDisease';
import { useSavedStep } from './useSavedStep';

/** Leaves the last step that all users have in common. The next step depends on the user's account. */
export function useTechnicalTrackingConsentNavigation() {
  const { userMetaData } = useTwoFactorAuthContext();
  const { getMetadataAsync } = useMetadata();
  const { captureError } = useError();
  const { isStillHere } = useStepNavigation();
  const { goOnFrom, isLoading } = useSavedStep();

  const { mutate, isPending } = useMutation({
    mutationFn: async () => {
      const disease = chosenDisease(userMetaData);
      if (disease) {
        // This must come before loading the account, which would bring back the disease from the registration.
        await updateUserMetaData({ diseases: [disease] }).catch((error: unknown) => {
          captureError({ error, showToast: true });
          throw error;
        });
      }
      return (await getMetadataAsync()).data;
    },
    onSuccess: ({ groups, type }) => {
      if (isStillHere()) {
        const { isRCTUser, userInPilotStudy } = userGroupFlags(groups ?? []);
        goOnFrom(Names.TechnicalTrackingConsent, { isRCTUser, userInPilotStudy, userType: type });
      }
    },
  });
  return { onNext: () => mutate(), isLoading: isPending || isLoading };
}
