/*
 * Tells study members why the questionnaire comes next, with a text that names the product for
 * their disease. The first disease in the user's metadata selects an entry of the product table,
 * and that entry supplies both the message id and the name in the German default text. The button
 * then starts the navigation.
 */
import { useUserMetaData } from '../../../../Account';
import { useFormatMessage } from '../../../../Language';
import { InfoBlock } from '../../../../UI/forms';
import { StepScreen } from '../../signUp/components/StepScreen';
import { useStepCount } from '../../stepNavigation';
import { useStudyIntroNavigation } from '../../stepNavigation/studySteps';
import { accessibilityLabels, testIds } from '../../testIds';

/** The name of each program as a medical device, and the id of its text. */
const products = {
  ibs: { name: 'Reizdarm', id: 'onboarding.2FA.Questionnaireintro.infobox.ibs' },
  ibd: { name: 'CED', id: 'onboarding.2FA.Questionnaireintro.infobox.ibd' },
  hb: { name: 'Reflux und Reizmagen', id: 'onboarding.2FA.Questionnaireintro.infobox.hb' },
} as const;

/** The study is held in German, so there is no English text. */
function infoFor(disease = '') {
  // The disease is matched by its upper-case prefix: one that starts with "IBD" leaves ['ibd'] and
  // so selects CED. If neither prefix matches, the filtered list is empty and the default 'ibs'
  // applies. The same happens for a missing disease, which arrives here as ''.
  const [program = 'ibs'] = (['hb', 'ibd'] as const).filter((name) => disease.startsWith(name.toUpperCase()));
  const { id, name } = products[program];
  return {
    id,
    defaultMessage: `Um die Studie zu starten und die Kelvo für ${name} nutzen zu können, benötigen wir deine aktuellen Gesundheitsdaten. Erst nach Abschluss des Fragebogens gelangst du weiter in die App.`,
  } as const;
}

export function StudyIntroScreen() {
  const formatMessage = useFormatMessage();
  // Only the first disease counts. The optional chaining covers a user without metadata or without
  // diseases, and infoFor then falls back to its default.
  const disease = useUserMetaData((user) => user?.diseases?.[0]);
  const { onNext, isLoading } = useStudyIntroNavigation();
  return (
    <StepScreen
      hasBackButton
      step={useStepCount('StudyIntro')}
      subtitle={formatMessage({ id: 'onboarding.2FA.questionnaireintro.header.text' })}
      title={formatMessage({ id: 'onboarding.2FA.questionnaireintro.header' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.questionnaireintro.greenbutton' })}
      onPress={() => void onNext()}
      isLoading={isLoading}
      testID={testIds.StudyIntroScreen.continueButton}
      accessibilityLabel={accessibilityLabels.StudyIntroScreen.continueButton}
    >
      <InfoBlock title={formatMessage(infoFor(disease))} />
    </StepScreen>
  );
}
