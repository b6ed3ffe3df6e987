import { MainIntroSvg } from '@kelvo/core/Images/Questionnaire';
import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton } from '@kelvo/core/UI/buttons';
import { InfoBlock } from '@kelvo/core/UI/forms';
import { type NavigationProp, useNavigation } from '@react-navigation/native';

import { Page } from '../components/Page';
import { useOpenEvent } from '../flow/events';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { QuestionnaireScreenNames } from '../flow/screenNames';

/** The first page of a questionnaire, until the user has given an answer. */
export function MainIntroScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<NavigationProp<Record<string, undefined>>>();
  const { questionnaire } = useQuestionnaire();
  useOpenEvent('fresh-open', questionnaire?.slug ?? '');
  return (
    <Page
      picture={<MainIntroSvg width="100%" height={136} />}
      header={formatMessage({ id: 'questionnaires.v3.Main.Intro.Header' })}
      title={questionnaire?.name ?? ''}
      text={questionnaire?.explanation ?? ''}
      buttons={
        <TemplateButton
          title={formatMessage({ id: 'questionnaires.v3.Main.Intro.greenbutton' })}
          testID="main-intro-continue-button"
          onPress={() => navigation.navigate(QuestionnaireScreenNames.SectionsOverview)}
        />
      }
    >
      <InfoBlock title={questionnaire?.intro} />
    </Page>
  );
}
