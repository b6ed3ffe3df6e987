import { extractProgramTypeFromDisease, userGroupFlags } from '../../../../Account';
import { type OnboardingState, type ServerMetadata } from '../../../../Api';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { passLaterSteps } from './laterSteps';
import { checkpointOf, findFlowNode, type StepName } from './signUpFlow';

/** The server says where; it can't lead out of sign-up. */
const isStep = (name = ''): name is StepName => name === Names.OnboardingComplete || findFlowNode(name) !== undefined;

function savedStep({ onboardingDoneOnDate }: ServerMetadata, saved?: OnboardingState): StepName {
  if (onboardingDoneOnDate || !isStep(saved?.screen)) {
    return Names.OnboardingQuestionnaire;
  }
  // The account exists, so its address is confirmed: only the save behind that step got lost.
  return saved.screen === Names.EmailVerification ? Names.RecoveryCode : saved.screen;
}

/** Where a user with an account goes on with his sign-up. */
export function resumedStep(metadata: ServerMetadata, saved?: OnboardingState): StepName {
  const screen = savedStep(metadata, saved);
  const { isRCTUser, userInPilotStudy } = userGroupFlags(metadata.groups ?? []);
  const context = { programType: extractProgramTypeFromDisease(metadata.diseases), isRCTUser, userInPilotStudy, userType: metadata.type };
  return passLaterSteps({ screen, checkpoint: checkpointOf(screen) }, context).screen;
}
