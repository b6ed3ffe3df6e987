import { type OnboardingState, type ServerMetadata } from '../../../../Api';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { findFlowNode, type StepName } from './signUpFlow';

/** Checks the step that the server has saved: it must not open a screen outside of sign-up. */
const isStep = (name = ''): name is StepName =>
  name === Names.OnboardingQuestionnaire || name === Names.OnboardingComplete || findFlowNode(name) !== undefined;

/** The step at which a user who already has an account continues their sign-up. */
export function resumedStep({ onboardingDoneOnDate }: ServerMetadata, saved?: OnboardingState): StepName {
  if (onboardingDoneOnDate || !isStep(saved?.screen)) {
    return Names.OnboardingQuestionnaire;
  }
  // The account exists, so the e-mail address is already confirmed: only the request that saves the next step has failed.
  return saved.screen === Names.EmailVerification ? Names.RecoveryCode : saved.screen;
}
