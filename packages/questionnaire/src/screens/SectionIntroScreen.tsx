import { SectionIntroSvg } from '@kelvo/core/Images/Questionnaire';
import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton } from '@kelvo/core/UI/buttons';
import { InfoBlock } from '@kelvo/core/UI/forms';
import { useBackKey } from '@kelvo/core/UI/layouts';
import { StackActions, useNavigation } from '@react-navigation/native';

import { HeaderBackButton } from '../components/HeaderBackButton';
import { Page } from '../components/Page';
import { sendEvent } from '../flow/events';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { RetryUI } from '../flow/RetryUI';
import { QuestionnaireScreenNames } from '../flow/screenNames';
import { useSectionRoute } from '../flow/useSectionRoute';

export function SectionIntroBackButton() {
  const { sectionParams } = useSectionRoute();
  return <HeaderBackButton onPressed={() => sendEvent('section-intro-back-press', { ...sectionParams })} />;
}

export function SectionIntroScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { reload } = useQuestionnaire();
  const { section, sectionParams, nextQuestionSlug } = useSectionRoute();
  useBackKey(() => {
    sendEvent('section-intro-back-press', { ...sectionParams });
    return false;
  });
  if (!section) {
    return <RetryUI onRetry={reload} />;
  }
  const { questionnaire, block, count, total } = section;
  return (
    <Page
      picture={<SectionIntroSvg width="100%" height={136} />}
      header={formatMessage({ id: 'questionnaires.v3.section.intro.Header' }, { count, total })}
      title={`[color=#1FA956]${block.section_name}[/color]`}
      text={block.explanation}
      buttons={
        <TemplateButton
          title={formatMessage({ id: 'questionnaires.v3.section.intro.greenbutton' })}
          testID="section-intro-screen-continue-button"
          accessibilityLabel="Section intro screen continue button"
          onPress={() => {
            navigation.dispatch(StackActions.push(QuestionnaireScreenNames.Questions, { startQuestionSlug: nextQuestionSlug }));
            sendEvent('section-intro-next-press', { questionnaire: questionnaire.slug, ...sectionParams });
          }}
        />
      }
    >
      <InfoBlock title={formatMessage({ id: 'questionnaires.v3.section.intro.infotext' })} />
    </Page>
  );
}
