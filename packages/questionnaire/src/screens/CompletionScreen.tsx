import { CompletionScreenSvg } from '@kelvo/core/Images/Questionnaire';
import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton } from '@kelvo/core/UI/buttons';
import { accessibilityLabels, testConstants } from '@kelvo/core/UI/testIds';
import { StackActions, useNavigation } from '@react-navigation/native';

import { Page } from '../components/Page';
import { type CompletionScreenType } from '../flow/completionScreenType';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { QuestionnaireScreenNames } from '../flow/screenNames';

const messages = {
  'results-default': 'questionnaires.v3.section.outro.text.default-copy',
  'results-intervention-group': 'questionnaires.v3.section.outro.text.IG-copy',
  'no-results-default': 'questionnaires.v3.section.outro.without.results.text.default',
  'no-results-intervention-group': 'questionnaires.v3.section.outro.without.results.text.onboarding-IG',
} as const satisfies Record<CompletionScreenType, string>;

const withResults = {
  header: 'questionnaires.v3.questionnaire.outro.general.Header',
  title: 'questionnaires.v3.questionnaire.outro.general.title',
  button: 'questionnaires.v3.section.outro.general.greenbutton',
} as const;
const withoutResults = {
  header: 'questionnaires.v3.questionnaire.outro.without.results.Header',
  title: 'questionnaires.v3.questionnaire.outro.without.results.title',
  button: 'questionnaires.v3.section.outro.without.results.greenbutton',
} as const;

/** The last page of a completed questionnaire. It leads to the results or, for users who get none, out of the questionnaire. */
export function CompletionScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { completionScreenType, onExit } = useQuestionnaire();
  const hasResults = completionScreenType.startsWith('results');
  const texts = hasResults ? withResults : withoutResults;
  return (
    <Page
      picture={<CompletionScreenSvg />}
      header={formatMessage({ id: texts.header })}
      title={formatMessage({ id: texts.title })}
      text={formatMessage({ id: messages[completionScreenType] })}
      buttons={
        <TemplateButton
          title={formatMessage({ id: texts.button })}
          testID={testConstants.questionnaireComplete.questionnaireCompleteButtonID}
          accessibilityLabel={accessibilityLabels.questionnaireComplete.questionnaireCompleteButtonID}
          onPress={() => {
            if (hasResults) {
              navigation.dispatch(StackActions.replace(QuestionnaireScreenNames.Results));
            } else {
              onExit();
            }
          }}
        />
      }
    />
  );
}
