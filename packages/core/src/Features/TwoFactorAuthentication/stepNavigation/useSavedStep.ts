import { useCheckPoint } from '../hooks/useCheckPoint';
import { useSteps } from '../hooks/useSteps';
import { checkpointOf, type FlowContext, type NextScreen, resolveNextScreen, type StepName } from '../signUp/model/signUpFlow';

/** Moves to the next step of sign-up. Where the flow has a checkpoint, the server must know it first. */
export function useSavedStep() {
  const { open } = useSteps();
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
    /** The flow's table decides where to. */
    goOnFrom: (screen: StepName, context: FlowContext) => {
      const next = resolveNextScreen(screen, context);
      if (next) {
        goTo(next);
      }
    },
  };
}
