import { type OnboardingState, type ServerMetadata } from '../../../../Api';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { findFlowNode, type StepName } from './signUpFlow';

/** The server says where; it can't lead out of sign-up. */
const isStep = (name = ''): name is StepName =>
  name === Names.OnboardingQuestionnaire || name === Names.OnboardingComplete || findFlowNode(name) !== undefined;

/** Where a user with an account goes on with his sign-up. */
export function resumedStep({ onboardingDoneOnDate }: ServerMetadata, saved?: OnboardingState): StepName {
  if (onboardingDoneOnDate || !isStep(saved?.screen)) {
    return Names.OnboardingQuestionnaire;
  }
  // The account exists, so its address is confirmed: only the save behind that step got lost.
  return saved.screen === Names.EmailVerification ? Names.RecoveryCode : saved.screen;
}
