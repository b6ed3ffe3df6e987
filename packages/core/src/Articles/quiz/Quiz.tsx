import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, type Text as PlatformText, View } from 'react-native';

import { type Drawing } from '../../Images';
import { AnswerOpen, AnswerRight, AnswerRightGreen, AnswerWrong } from '../../Images/Articles';
import { useFormatMessage } from '../../Language';
import { BottomSheetTouchable } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { type QuizQuestion } from '../articleRecord';
import { type AnswerColor, AnswerState } from './quizStates';
import { Verdict } from './Verdict';
import { Wave } from './Wave';

interface ChoiceProps {
  text: string;
  isRight: boolean;
  answer: AnswerColor;
  onPress: () => void;
}

interface Look {
  Mark: Drawing;
  color: string;
  ground?: string;
  isFaint?: boolean;
}

/** After an answer, the correct choices are highlighted. After a wrong one, all wrong choices are marked, not only the selected one. */
function lookOf(isRight: boolean, answer: AnswerColor): Look {
  const { primary, dusk3, white } = getTheme().colors;
  switch (answer) {
    case AnswerState.DEFAULT:
      return { Mark: AnswerOpen, color: dusk3 };
    case AnswerState.CORRECT:
      return isRight ? { Mark: AnswerRightGreen, color: primary } : { Mark: AnswerOpen, color: dusk3, isFaint: true };
    default:
      return isRight ? { Mark: AnswerRight, color: white, ground: primary } : { Mark: AnswerWrong, color: AnswerState.FALSE };
  }
}

function Choice({ text, isRight, answer, onPress }: ChoiceProps) {
  const { colors, fonts } = getTheme();
  const { Mark, color, ground = colors.white, isFaint } = lookOf(isRight, answer);
  return (
    <BottomSheetTouchable
      disabled={answer !== AnswerState.DEFAULT}
      testID="quizChoice"
      onPress={onPress}
      style={[styles.choice, { backgroundColor: ground }, isFaint && styles.faint]}
    >
      <Mark />
      <Text style={[styles.choiceText, { color, fontFamily: fonts.medium }]}>{text}</Text>
    </BottomSheetTouchable>
  );
}

export interface QuizProps {
  quiz: readonly QuizQuestion[];
  answerResults: readonly boolean[];
  setAnswerResults: (results: boolean[]) => void;
  /** How the question on the screen was answered. */
  currentResult: AnswerColor;
  setCurrentResult: (result: AnswerColor) => void;
  closeQuiz: () => void;
  completeQuiz: (results: boolean[]) => void;
}

/** A separate object, because React Native's types don't include `tabIndex`. */
const canTakeFocus: object = { tabIndex: -1 };

/** Asks one question at a time, and shows the correct choices after each answer. */
export function Quiz({ quiz, answerResults, setAnswerResults, currentResult, setCurrentResult, closeQuiz, completeQuiz }: QuizProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const question = quiz[answerResults.length];
  useTapPause(answerResults.length); // a double tap on "Next" would hit "Skip the quiz", which takes its place
  const heading = useRef<PlatformText>(null);
  const next = useRef<View>(null);
  const isAnswered = currentResult !== AnswerState.DEFAULT;
  // The pressed control is disabled or gone now. Without a new focus, keyboard users would lose their place on the page.
  useEffect(() => {
    if (isAnswered) {
      next.current?.focus();
    } else if (answerResults.length > 0) {
      heading.current?.focus();
    }
  }, [isAnswered, answerResults.length]);
  if (!question) {
    return null;
  }
  const count = answerResults.length + 1;
  const total = quiz.length;
  const goOn = () => {
    const results = [...answerResults, currentResult === AnswerState.CORRECT];
    setAnswerResults(results);
    setCurrentResult(AnswerState.DEFAULT);
    if (results.length === total) {
      completeQuiz(results);
    }
  };
  const label = !isAnswered
    ? formatMessage({ id: 'articles.quiz.skipQuiz', defaultMessage: 'Skip Quiz' })
    : count === total
      ? formatMessage({ id: 'articles.quiz.seeResult', defaultMessage: 'See your result' })
      : formatMessage({ id: 'articles.quiz.nextQuestion', defaultMessage: 'Next Question' });
  return (
    <ScrollView key={count} contentContainerStyle={styles.page}>
      <View style={styles.question}>
        <Text type="small">
          {formatMessage({ id: 'articles.quiz.questionCount', defaultMessage: 'Question {count} |\u00a0{total}' }, { count, total })}
        </Text>
        <Text
          {...canTakeFocus}
          ref={heading}
          type="header3"
          role="heading"
          aria-level={2}
          style={[styles.heading, { color: colors.dusk, fontFamily: fonts.recoletaBold }]}
        >
          {question.question}
        </Text>
        <Verdict question={question} answer={currentResult} />
      </View>
      <Wave color={currentResult}>
        <View style={styles.choices}>
          {question.choices.map(({ choice, correct }, index) => (
            <Choice
              key={index}
              text={choice}
              isRight={correct}
              answer={currentResult}
              onPress={() => {
                setCurrentResult(correct ? AnswerState.CORRECT : AnswerState.FALSE);
              }}
            />
          ))}
        </View>
        <BottomSheetTouchable ref={next} testID="quizNextButton" onPress={isAnswered ? goOn : closeQuiz} style={styles.next}>
          <Text
            style={{
              color: currentResult === AnswerState.DEFAULT ? colors.blueBerry : colors.white,
              fontFamily: fonts.sourceCodeProBold,
              textTransform: 'uppercase',
            }}
          >
            {label}
          </Text>
        </BottomSheetTouchable>
      </Wave>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  question: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 24, paddingVertical: 16, gap: 8 },
  heading: { outlineWidth: 0 },
  choices: { paddingHorizontal: 16, gap: 12 },
  choice: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 28,
  },
  choiceText: { flex: 1 },
  faint: { opacity: 0.3 },
  next: { width: '100%', minHeight: 56, marginVertical: 8, alignItems: 'center', justifyContent: 'center' },
});
