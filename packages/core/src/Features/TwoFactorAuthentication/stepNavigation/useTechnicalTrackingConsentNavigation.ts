import { useMutation } from '@tanstack/react-query';

import { useTwoFactorAuthContext, userGroupFlags } from '../../../Account';
import { updateUserMetaData } from '../../../Api';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../Routes';
import { useError } from '../hooks/useError';
import { useMetadata } from '../hooks/useMetadata';
import { useSteps } from '../hooks/useSteps';
import { chosenDisease } from '../signUp/model/chosenDisease';
import { useSavedStep } from './useSavedStep';

/** The last step that everybody takes. What comes behind it depends on what the server knows of the user. */
export function useTechnicalTrackingConsentNavigation() {
  const { userMetaData } = useTwoFactorAuthContext();
  const { getMetadataAsync } = useMetadata();
  const { captureError } = useError();
  const { isStillHere } = useSteps();
  const { goOnFrom, isLoading } = useSavedStep();

  const { mutate, isPending } = useMutation({
    mutationFn: async () => {
      const disease = chosenDisease(userMetaData);
      if (disease) {
        // Before the record is loaded: it would bring back the disease that the user signed up with.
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
