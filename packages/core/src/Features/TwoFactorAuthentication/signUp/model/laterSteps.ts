import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { checkpointOf, type FlowContext, type NextScreen, resolveNextScreen, type StepName } from './signUpFlow';

/** Steps whose screens are still to come. Take a name out of here when its screen stands. */
const laterSteps: ReadonlySet<string> = new Set<StepName>([Names.OnboardingQuestionnaire]);

/** The step itself, or the first one behind it that can be shown. */
export function passLaterSteps(step: NextScreen, context: FlowContext): NextScreen {
  if (!laterSteps.has(step.screen)) {
    return step;
  }
  const { screen } = resolveNextScreen(step.screen, context) ?? { screen: Names.OnboardingComplete };
  return passLaterSteps({ screen, checkpoint: checkpointOf(screen) }, context);
}
