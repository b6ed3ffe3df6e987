import { useBackKey } from '@kelvo/core/UI/layouts';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';

import { QuestionContainer } from '../components/QuestionContainer';
import { QuestionnaireDisclaimerModal } from '../components/QuestionnaireDisclaimerModal';
import { ExitButton } from '../components/QuestionnaireCloseButton';
import { SectionTitle } from '../components/SectionTitle';
import { blockParams } from '../flow/events';
import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { RetryUI } from '../flow/RetryUI';
import { QuestionnaireScreenNames } from '../flow/screenNames';
import { useQuestionSteps } from './useQuestionSteps';

const screen = QuestionnaireScreenNames.Questions;

/** The questions of one section, one at a time. */
export function QuestionsScreen() {
  const navigation = useNavigation();
  const { startQuestionSlug = '' } = (useRoute().params ?? {}) as { startQuestionSlug?: string };
  const { canSkip, reload } = useQuestionnaire();
  const { section, value, disclaimer, isUnsaved, setAnswerValue, onPressNext, onGoBack, onDismiss, onLeave } =
    useQuestionSteps(startQuestionSlug);
  useBackKey(() => {
    onGoBack();
    return true;
  });

  const leave = useEffectEvent(onLeave); // the header is created once per question, but needs the latest answer
  useLayoutEffect(() => {
    const slug = section?.question.slug ?? null;
    navigation.setOptions({
      headerTitle: () => section && <SectionTitle section={section} slug={slug} screen={screen} params={{ question: slug }} />,
      headerRight: () =>
        section &&
        canSkip && (
          <ExitButton screen={screen} params={{ question: slug, ...blockParams(section.block) }} onLeave={(exit) => leave(exit)} />
        ),
    });
  }, [navigation, canSkip, section]);

  if (!section) {
    return <RetryUI onRetry={reload} />;
  }
  return (
    <>
      <QuestionContainer
        key={section.question.slug}
        question={section.question}
        answerValue={value}
        setAnswerValue={setAnswerValue}
        isUnsaved={isUnsaved}
        onSubmit={onPressNext}
        onGoBack={onGoBack}
      />
      <QuestionnaireDisclaimerModal outcome={disclaimer} onDismiss={onDismiss} />
    </>
  );
}
