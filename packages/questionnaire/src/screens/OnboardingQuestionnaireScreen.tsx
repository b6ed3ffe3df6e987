import { TwoFactorAuthenticationScreenNames as Names } from '@kelvo/core/Routes';
import { useNavigation } from '@react-navigation/native';

import { QuestionnaireScreen } from './QuestionnaireScreen';
import { useAccountOptions } from './useAccountOptions';

/** The program's first questionnaire, during the sign-up. Study members must complete it before they can use the app. */
export function OnboardingQuestionnaireScreen() {
  const navigation = useNavigation();
  const options = useAccountOptions();
  return <QuestionnaireScreen {...options} canSkip={!options.isRCTUser} onExit={() => navigation.navigate(Names.OnboardingComplete)} />;
}
