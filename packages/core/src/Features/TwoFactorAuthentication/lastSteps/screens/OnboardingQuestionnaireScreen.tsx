import { QuestionnaireScreen, useAccountOptions } from '@kelvo/questionnaire/screens';

import { TwoFactorAuthenticationScreenNames as Names } from '../../../../Routes';
import { useSteps } from '../../hooks/useSteps';

/** The program's entry questionnaire, within sign-up. Members of the study get into the app only behind it. */
export function OnboardingQuestionnaireScreen() {
  const { open } = useSteps();
  const options = useAccountOptions();
  return <QuestionnaireScreen {...options} canSkip={!options.isRCTUser} onExit={() => open(Names.OnboardingComplete)} />;
}
