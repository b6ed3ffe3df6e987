import { OutroSvg } from '@kelvo/core/Images/Questionnaire';
import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton, TemplateTextButton } from '@kelvo/core/UI/buttons';
import { useBackKey } from '@kelvo/core/UI/layouts';
import { now } from '@kelvo/platform/clock';
import { StackActions, useNavigation } from '@react-navigation/native';

import { HeaderBackButton } from '../components/HeaderBackButton';
import { Page } from '../components/Page';
import { sendEvent } from '../flow/events';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { RetryUI } from '../flow/RetryUI';
import { QuestionnaireScreenNames } from '../flow/screenNames';
import { useSectionRoute } from '../flow/useSectionRoute';
import { findAnswer, findQuestion } from '../model/expressions';
import { getFirstQuestionOfBlock, getNextQuestionSlug } from '../model/path';

export function SectionOutroBackButton() {
  const { sectionParams } = useSectionRoute();
  return <HeaderBackButton onPressed={() => sendEvent('section-outro-back-press', { ...sectionParams })} />;
}

/** The page after a section's questions, where the user can review their answers. */
export function SectionOutroScreen() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { completeQuestionnaire, reload, userGroups } = useQuestionnaire();
  const { section, sectionParams, nextQuestionSlug, previousQuestionSlug } = useSectionRoute();
  useBackKey(() => {
    sendEvent('section-outro-back-press', { ...sectionParams });
    return false;
  });
  if (!section) {
    return <RetryUI onRetry={reload} />;
  }
  const { questionnaire, submission, block, count, total } = section;
  const params = { questionnaire: questionnaire.slug, ...sectionParams };

  const ask = (startQuestionSlug: string) => {
    navigation.dispatch(StackActions.push(QuestionnaireScreenNames.Questions, { startQuestionSlug }));
  };
  const goOn = () => {
    // If the user has changed an answer in the review, the path may now contain questions that they have not seen yet.
    const open = findQuestion(questionnaire, getNextQuestionSlug(questionnaire, submission, userGroups).next);
    if (open && (open.block === block.id || nextQuestionSlug === null)) {
      ask(open.slug);
      return;
    }
    if (nextQuestionSlug !== null) {
      navigation.dispatch(StackActions.push(QuestionnaireScreenNames.SectionIntro, { nextQuestionSlug, previousQuestionSlug }));
      sendEvent('section-outro-next-press', params);
      return;
    }
    completeQuestionnaire(() => {
      const begun = findAnswer(submission.answers, questionnaire.head)?.answered;
      const timeSinceFirstAnswer = begun && now().getTime() - Date.parse(begun);
      sendEvent('send-completion-timestamp', { questionnaire: questionnaire.slug, timeSinceFirstAnswer });
    });
  };
  const lookAgain = () => {
    const startQuestionSlug = getFirstQuestionOfBlock(questionnaire, block.id);
    if (startQuestionSlug !== null) {
      ask(startQuestionSlug);
      sendEvent('section-outro-revisit-answers-press', params);
    }
  };
  return (
    <Page
      picture={<OutroSvg width="100%" height={136} />}
      header={formatMessage({ id: 'questionnaires.v3.section.outro.Header' }, { blockIndex: count, total })}
      title={formatMessage({ id: 'questionnaires.v3.section.outro.title' })}
      text={formatMessage({ id: 'questionnaires.v3.section.outro.text' })}
      buttons={
        <>
          <TemplateButton
            title={formatMessage({ id: 'questionnaires.v3.section.outro.greenbutton' })}
            testID="section-outro-next-button"
            accessibilityLabel="Section outro next button"
            onPress={goOn}
          />
          <TemplateTextButton
            title={formatMessage({ id: 'questionnaires.v3.section.outro.whitebutton' })}
            testID="section-outro-first-question-button"
            onPress={lookAgain}
          />
        </>
      }
    />
  );
}
