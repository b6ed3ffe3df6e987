import { useCallback, useState } from 'react';

import { useTwoFactorAuthContext } from '../../../Account';
import { getOnboardingState, getQuestionnaireSlug } from '../../../Api';
import { replaceRoot, ScreenNames, TwoFactorAuthenticationScreenNames } from '../../../Routes';
import { useError } from './useError';
import { useMetadata } from './useMetadata';

type RequestState = 'idle' | 'loading' | 'success' | 'error';

/** Sends a user with an unfinished sign-up back to the step that he saved last. */
export function useCheckpointNavigation() {
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { getMetadataAsync } = useMetadata();
  const { captureError } = useError();
  const [state, setState] = useState<RequestState>('idle');

  const getOnboardingStep = useCallback(async () => {
    // The whole sign-in area is replaced, so that "back" does not lead to the screens before it.
    const open = (params?: { screen: string; params: object }) => {
      replaceRoot(ScreenNames.TwoFactorAuthentication, params);
    };
    setState('loading');
    try {
      const { status, data } = await getOnboardingState();
      if (status !== 200) {
        return;
      }
      const { onboardingDoneOnDate } = (await getMetadataAsync()).data;
      updateUserMetaData({ onboardingState: data.onboardingState });
      const slug = await getQuestionnaireSlug(0).then(
        (answer) => answer.data.questionnaire,
        (error: unknown) => {
          captureError({ error });
          return undefined;
        },
      );
      setState('success');
      if (!slug) {
        captureError({ error: new Error('Questionnaire slug not available'), showToast: true });
        return;
      }
      const saved = onboardingDoneOnDate ? undefined : data.onboardingState?.screen;
      open({ screen: saved ?? TwoFactorAuthenticationScreenNames.OnboardingQuestionnaire, params: { slug } });
    } catch (error) {
      setState('error');
      captureError({ error });
      open();
    }
  }, [captureError, getMetadataAsync, updateUserMetaData]);

  return {
    getOnboardingStep,
    getOnboardingStepLoading: state === 'loading',
    getOnboardingStepSuccess: state === 'success',
    getOnboardingStepError: state === 'error',
  };
}
