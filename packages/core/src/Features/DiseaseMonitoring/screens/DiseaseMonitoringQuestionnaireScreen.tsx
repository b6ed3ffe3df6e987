import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { closeScreen, ScreenNames } from '../../../Routes';
import { useBackKey, useInsets, useKeyboardHeight } from '../../../UI/layouts';
import { LoadingAnimation } from '../../../UI/overlays';
import { Text } from '../../../UI/text';
import { useToast } from '../../../UI/toasts';
import { Header } from '../components/Header';
import { QuestionHeading } from '../components/QuestionHeading';
import { type CheckRoutes, useCheckNavigation } from '../hooks/useCheckNavigation';
import { useDiseaseMonitoring } from '../hooks/useDiseaseMonitoring';
import { AnswerInput } from '../inputs/AnswerInput';

function Loading() {
  const formatMessage = useFormatMessage();
  return (
    <View style={styles.loading}>
      <LoadingAnimation />
      <Text role="status">{formatMessage({ id: '_common.loading...' })}</Text>
    </View>
  );
}

export function DiseaseMonitoringQuestionnaireScreen() {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const toast = useToast();
  const keyboardHeight = useKeyboardHeight();
  const insets = useInsets();
  const { navigation, letGo } = useCheckNavigation();
  const { noClose } = useRoute<RouteProp<CheckRoutes, 'DiseaseMonitoringQuestionnaire'>>().params ?? {};

  const flow = useDiseaseMonitoring({
    onComplete: ({ modal }) => {
      // A user who has left the check in the meantime must not be interrupted.
      if (navigation.isFocused()) {
        navigation.navigate(ScreenNames.DiseaseMonitoringResults, { results: modal, noClose });
      }
    },
    onError: (error) => {
      SentryUtil.captureException(error);
      toast.error({ title: formatMessage({ id: 'error.somethingWentWrong' }) });
      letGo();
    },
    onExpire: () => closeScreen(navigation), // the user can start again on the page below
  });
  const { currentQuestion: question, isLoading, isSubmitting, hasQuestions, getQuestionsError } = flow;
  useTapPause(question?.slug); // otherwise a double tap would skip a question that the user has not seen

  const leave = useEffectEvent(() => closeScreen(navigation));
  useEffect(() => {
    if (getQuestionsError) {
      leave();
    }
  }, [getQuestionsError]);
  const isEmpty = !isLoading && !hasQuestions;
  const release = useEffectEvent(letGo);
  useEffect(() => {
    if (isEmpty) {
      release();
    }
  }, [isEmpty]);

  const isWaiting = isLoading || isSubmitting;
  // The phone's back button goes one question back, like the arrow in the header. Closing the screen would discard all answers.
  useBackKey(
    () => {
      flow.gotoPreviousQuestion();
      return true;
    },
    !flow.isFirstQuestion && !noClose && !isSubmitting,
  );
  return (
    <View style={[styles.page, { backgroundColor: colors.white, paddingBottom: keyboardHeight }]}>
      <Header
        // While the answers are being sent, the server may already have counted them. A user who left now would never see the result.
        disabled={noClose || isSubmitting}
        onBackButtonPress={flow.isFirstQuestion ? () => navigation.goBack() : flow.gotoPreviousQuestion}
        onRightButtonPress={() => navigation.goBack()}
      />
      {isWaiting && <Loading />}
      {/* The question stays mounted while sending, so that the typed answer is still there if sending fails. */}
      <ScrollView
        key={question?.slug}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.scroll, { paddingBottom: 16 + insets.bottom }]}
        style={isWaiting && styles.hidden}
      >
        <Text type="small" style={{ color: colors.darkGrey, fontFamily: fonts.medium }}>
          {formatMessage({ id: 'disease.monitoring.intro.header' })}
        </Text>
        {question && (
          <>
            {/* The user may have reported symptoms that can't wait until the server is available again. */}
            {flow.submitAnswersError && <Text role="alert">{formatMessage({ id: 'disease.monitoring.outcome.whomToCall' })}</Text>}
            <QuestionHeading>{question.question}</QuestionHeading>
            <AnswerInput
              question={question}
              answer={flow.currentAnswer}
              onSetAnswer={(value) => flow.setAnswerForQuestion(question.slug, value)}
              getNextQuestion={flow.gotoNextQuestion}
            />
          </>
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  scroll: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 8, gap: 12 },
  hidden: { display: 'none' },
});
