import { useTapPause } from '@kelvo/platform/touches';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { saveQuizResult } from '../../Api';
import { useFormatMessage } from '../../Language';
import { BottomSheetTouchable } from '../../UI/buttons';
import { Icon } from '../../UI/icons';
import { FullScreen } from '../../UI/modals';
import { type QuizQuestion } from '../articleRecord';
import { Quiz } from './Quiz';
import { QuizResult } from './QuizResult';
import { type AnswerColor, AnswerState, QuizScreen } from './quizStates';
import { Welcome } from './Welcome';

export interface QuizBottomSheetProps {
  isOpen: boolean;
  /** Called with false when the quiz should be closed. */
  setQuizState: (isOpen: boolean) => void;
  quiz: readonly QuizQuestion[];
  articleId: number;
  /** Called when the user wants to read the article again. */
  resetArticle: () => void;
}

interface MarksProps {
  total: number;
  answerResults: readonly boolean[];
  currentResult: AnswerColor;
}

/** A coloured mark for each question. */
function Marks({ total, answerResults, currentResult }: MarksProps) {
  const { riskyYellow, dusk3 } = getTheme().colors;
  const colorOf = (question: number) => {
    const result = answerResults[question];
    if (result !== undefined) {
      return result ? AnswerState.CORRECT : AnswerState.FALSE;
    }
    return question > answerResults.length ? dusk3 : currentResult === AnswerState.DEFAULT ? riskyYellow : currentResult;
  };
  return (
    <View aria-hidden style={styles.marks}>
      {Array.from({ length: total }, (_, question) => (
        <View
          key={question}
          style={[styles.mark, { backgroundColor: colorOf(question) }, question > answerResults.length && styles.later]}
        />
      ))}
    </View>
  );
}

/** A short quiz about the article. While it is closed, it keeps its current page. */
export function QuizBottomSheet({ isOpen, setQuizState, quiz, articleId, resetArticle }: QuizBottomSheetProps) {
  const formatMessage = useFormatMessage();
  const [currentScreen, setCurrentScreen] = useState(QuizScreen.WELCOME);
  useTapPause(isOpen && currentScreen);
  const [answerResults, setAnswerResults] = useState<boolean[]>([]);
  const [currentResult, setCurrentResult] = useState<AnswerColor>(AnswerState.DEFAULT);
  const closeQuiz = () => {
    setQuizState(false);
  };
  const pages = {
    [QuizScreen.WELCOME]: () => (
      <Welcome
        startQuiz={() => {
          setCurrentScreen(QuizScreen.QUIZ);
        }}
        closeQuiz={closeQuiz}
      />
    ),
    [QuizScreen.QUIZ]: () => (
      <Quiz
        {...{ quiz, answerResults, setAnswerResults, currentResult, setCurrentResult, closeQuiz }}
        completeQuiz={(results) => {
          setCurrentScreen(QuizScreen.RESULT);
          saveQuizResult(articleId, results).catch(() => undefined); // the user sees the result anyway
        }}
      />
    ),
    [QuizScreen.RESULT]: () => (
      <QuizResult
        {...{ answerResults, closeQuiz, resetArticle }}
        resetQuiz={() => {
          setCurrentScreen(QuizScreen.WELCOME);
          setAnswerResults([]);
          setCurrentResult(AnswerState.DEFAULT);
        }}
      />
    ),
  };
  return (
    <FullScreen isVisible={isOpen} dismiss={closeQuiz} label="Quiz">
      <View style={styles.header}>
        <View style={styles.side} />
        {currentScreen === QuizScreen.QUIZ && <Marks total={quiz.length} answerResults={answerResults} currentResult={currentResult} />}
        <BottomSheetTouchable
          testID="quizCloseButton"
          accessibilityLabel={formatMessage({ id: '_common.close' })}
          onPress={closeQuiz}
          style={styles.side}
        >
          <Icon name="close" color={getTheme().colors.black} />
        </BottomSheetTouchable>
      </View>
      {pages[currentScreen]()}
    </FullScreen>
  );
}

const styles = StyleSheet.create({
  header: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 4 },
  side: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  marks: { flexDirection: 'row', gap: 6 },
  mark: { width: 24, height: 4, borderRadius: 2 },
  later: { opacity: 0.2 },
});
