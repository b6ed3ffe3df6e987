import { useCheckPoint } from '../hooks/useCheckPoint';
import { useStepNavigation } from '../hooks/useStepNavigation';
import { checkpointOf, type FlowContext, type NextScreen, resolveNextScreen, type StepName } from '../signUp/model/signUpFlow';

/** Opens the next step of sign-up. If the flow has a checkpoint there, it is saved on the server first. */
export function useSavedStep() {
  const { open } = useStepNavigation();
  const { updateOnboardingStep, isLoading } = useCheckPoint();

  const goTo = ({ screen, checkpoint }: NextScreen, params?: object) => {
    if (checkpoint) {
      updateOnboardingStep(screen, checkpoint, () => open(screen, params));
    } else {
      open(screen, params);
    }
  };
  return {
    isLoading,
    updateOnboardingStep,
    saveAndOpen: (screen: StepName, params?: object) => {
      goTo({ screen, checkpoint: checkpointOf(screen) }, params);
    },
    /** Opens the step that follows `screen` in the sign-up flow. */
    goOnFrom: (screen: StepName, context: FlowContext) => {
      const next = resolveNextScreen(screen, context);
      if (next) {
        goTo(next);
      }
    },
  };
}
