import { useMutation } from '@tanstack/react-query';

import { extractProgramTypeFromDisease, useTwoFactorAuthContext } from '../../../Account';
import { clearSession, getAccessToken, getOnboardingState } from '../../../Api';
import { replaceRoot, ScreenNames, TwoFactorAuthenticationScreenNames as Names } from '../../../Routes';
import { isRejectedByServer } from '../failedRequest';
import { hasUnnotedCode } from '../signIn/model/newRecoveryCode';
import { signUpPreset } from '../signUp/model/edition';
import { getEntryQuestionnaireSlug } from '../signUp/model/entryQuestionnaire';
import { resumedStep } from '../signUp/model/resumedStep';
import { useError } from './useError';
import { useMetadata } from './useMetadata';

/**
 * The screens for a user who left the app to read the code in their e-mails and found the app closed on their return. The back button leads
 * to the welcome screen, because no code is sent to a mistyped address or to one that already has an account.
 */
const waitingForCode = { routes: [{ name: Names.Welcome }, { name: Names.EmailVerification, params: { isResumed: true } }] };

/**
 * Sends a user with an unfinished sign-up back to the step that was saved last. The whole sign-in area is replaced, so that "back" does not
 * lead to the screens before it. Rejects when the server can't be reached: the caller offers to try again.
 */
export function useCheckpointNavigation() {
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { getMetadataAsync } = useMetadata();
  const { captureError } = useError();
  const { mutateAsync, isPending, isSuccess, isError } = useMutation({
    mutationFn: async () => {
      try {
        const { status, data } = await getOnboardingState();
        if (status !== 200) {
          throw new Error(`The saved step was answered with ${status}`);
        }
        if (!getAccessToken()) {
          updateUserMetaData(signUpPreset());
          replaceRoot(ScreenNames.TwoFactorAuthentication, { state: waitingForCode });
          return;
        }
        const { data: metadata } = await getMetadataAsync();
        updateUserMetaData({ onboardingState: data.onboardingState });
        const slug = await getEntryQuestionnaireSlug(extractProgramTypeFromDisease(metadata.diseases));
        const screen = hasUnnotedCode() ? Names.RecoveryCode : resumedStep(metadata, data.onboardingState);
        replaceRoot(ScreenNames.TwoFactorAuthentication, { screen, params: { slug } });
      } catch (error) {
        captureError({ error });
        if (!isRejectedByServer(error)) {
          throw error;
        }
        await clearSession();
        replaceRoot(ScreenNames.TwoFactorAuthentication);
      }
    },
  });
  return {
    getOnboardingStep: mutateAsync as () => Promise<void>,
    getOnboardingStepLoading: isPending,
    getOnboardingStepSuccess: isSuccess,
    getOnboardingStepError: isError,
  };
}
