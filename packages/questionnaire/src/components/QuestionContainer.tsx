import { QuestionType } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton } from '@kelvo/core/UI/buttons';
import { InfoBlock } from '@kelvo/core/UI/forms';
import { SafeAreaViewWithInsets, ScrollViewWithHint, useKeyboardHeight } from '@kelvo/core/UI/layouts';
import { CachedImage } from '@kelvo/core/UI/pictures';
import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';

import { useQuestionnaire } from '../flow/QuestionnaireContext';
import { InfoBox } from '../inputs/InfoBox';
import { type QuestionProps, QuestionnaireQuestion } from '../inputs/QuestionnaireQuestion';
import { isAnswerValid } from '../model/isAnswerValid';
import { QuestionText } from './QuestionText';

interface QuestionContainerProps extends QuestionProps {
  /** The last attempt to save the answer to this question has failed. */
  isUnsaved: boolean;
  onSubmit: () => void;
  onGoBack: () => void;
}

/** A question with its explanation, picture and input, and the buttons to continue and to go back. */
export function QuestionContainer({ isUnsaved, onSubmit, onGoBack, ...props }: QuestionContainerProps) {
  const { question, answerValue } = props;
  const { submittingAnswer, submittingError } = useQuestionnaire();
  const hasFailed = isUnsaved && submittingError !== null; // `submittingError` alone may come from another question or from the completion
  const formatMessage = useFormatMessage();
  const keyboardHeight = useKeyboardHeight();
  const way = useRef<View>(null);
  useTapPause(true, way); // otherwise the second tap of a double tap on "Next" would skip this question
  const scrollView = useRef<ScrollView>(null);
  useEffect(() => {
    if (hasFailed) {
      scrollView.current?.scrollToEnd(); // to the error message
    }
  }, [hasFailed]);
  const { colors } = getTheme();
  return (
    <View style={[styles.page, { backgroundColor: colors.white, paddingBottom: keyboardHeight }]}>
      <ScrollViewWithHint ref={scrollView} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {question.is_important ? (
          <InfoBox
            color={colors.primaryDark}
            message={formatMessage({ id: 'questionnaires.v3.question.general.screen.isimportant.info' })}
          />
        ) : (
          question.required && <InfoBox message={formatMessage({ id: 'questionnaires.v3.question.general.screen.isrequired.info' })} />
        )}
        {question.type !== QuestionType.INFO && (
          <>
            <QuestionText text={question.question} />
            <InfoBox message={question.explanation} />
          </>
        )}
        {Boolean(question.image) && (
          <CachedImage uri={question.image ?? undefined} priority="high" contentFit="contain" style={styles.image} />
        )}
        <QuestionnaireQuestion {...props} />
        {hasFailed && (
          <View role="alert">
            <InfoBlock
              color={colors.darkOrange}
              title={`${formatMessage({ id: 'error.somethingWentWrong' })} ${formatMessage({ id: 'questionnaires.v3.question.error.notSaved' })}`}
            />
          </View>
        )}
      </ScrollViewWithHint>
      <SafeAreaViewWithInsets edges={['bottom']} style={styles.buttons}>
        <View ref={way} style={styles.row}>
          <TemplateButton
            title={formatMessage({ id: 'questionnaires.v3.question.general.screen.backbutton' })}
            testID="previous-question"
            style={styles.button}
            onPress={onGoBack}
          />
          <TemplateButton
            title={formatMessage({ id: 'questionnaires.v3.question.general.screen.nextbutton' })}
            testID="submit-answer"
            style={styles.button}
            loading={submittingAnswer}
            disabled={!isAnswerValid(question, answerValue)}
            onPress={onSubmit}
          />
        </View>
      </SafeAreaViewWithInsets>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 24, gap: 20 },
  image: { width: '100%', aspectRatio: 1, minHeight: 100 },
  buttons: { paddingHorizontal: 24, paddingVertical: 12 },
  row: { flexDirection: 'row', gap: 16 },
  button: { flex: 1, width: 'auto' },
});
