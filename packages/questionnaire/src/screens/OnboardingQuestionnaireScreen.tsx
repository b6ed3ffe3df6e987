import { TwoFactorAuthenticationScreenNames as Names } from '@kelvo/core/Routes';
import { useNavigation } from '@react-navigation/native';

import { QuestionnaireScreen } from './QuestionnaireScreen';
import { useAccountOptions } from './useAccountOptions';

/** The program's entry questionnaire, within sign-up. Members of the study get into the app only behind it. */
export function OnboardingQuestionnaireScreen() {
  const navigation = useNavigation();
  const options = useAccountOptions();
  return <QuestionnaireScreen {...options} canSkip={!options.isRCTUser} onExit={() => navigation.navigate(Names.OnboardingComplete)} />;
}
