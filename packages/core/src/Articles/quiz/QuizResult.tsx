/*
 * Shows the last page of the quiz: a trophy, a verdict on the score and two buttons. The answers
 * go through `medalOf`, and the medal selects the entry of `grades` that supplies the picture, the
 * texts and the colours, so the markup is the same for each medal. The page keeps no state of its
 * own; the buttons only call the callbacks in the props. The medal also decides what the second
 * button does: after bronze it leads back to the article, otherwise to another run of the quiz.
 */
import { ColorText } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { type Drawing } from '../../Images';
import { QuizResultBubbles, QuizScoreElements, QuizTrophyBronze, QuizTrophyGold, QuizTrophySilver } from '../../Images/Articles';
import { type MessageId, useFormatMessage } from '../../Language';
import { BottomSheetTouchable } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { AnswerState, medalOf, QuizMedal } from './quizStates';
import { Wave } from './Wave';

/**
 * What differs between the medals. `color` fills the wave and the block below it, and `ink` is a
 * key of the theme's colours, not a colour value.
 */
interface Grade {
  Trophy: Drawing;
  title: MessageId;
  /**
   * Formatted with `count` and `total`, then trimmed and handed to `ColorText`, which has separate
   * styles for regular and bold parts.
   */
  detail: MessageId;
  color: string;
  /** The colour of texts on `color`. */
  ink: 'white' | 'blueBerry';
}

/**
 * The `Record` type makes the compiler demand an entry for each medal, so the lookup in
 * `QuizResult` needs no fallback. The backgrounds are the colours that the choices have after an
 * answer.
 */
const grades: Record<QuizMedal, Grade> = {
  [QuizMedal.GOLD]: {
    Trophy: QuizTrophyGold,
    title: 'articles.quiz.perfectScore',
    detail: 'articles.quiz.perfectScoreDetail',
    color: AnswerState.CORRECT,
    ink: 'white',
  },
  [QuizMedal.SILVER]: {
    Trophy: QuizTrophySilver,
    title: 'articles.quiz.almostPerfect',
    detail: 'articles.quiz.almostPerfectDetail',
    color: AnswerState.DEFAULT,
    ink: 'blueBerry',
  },
  [QuizMedal.BRONZE]: {
    Trophy: QuizTrophyBronze,
    title: 'articles.quiz.maybeNextTime',
    detail: 'articles.quiz.maybeNextTimeDetail',
    color: AnswerState.FALSE,
    ink: 'white',
  },
};

export interface QuizResultProps {
  answerResults: readonly boolean[];
  closeQuiz: () => void;
  resetQuiz: () => void;
  resetArticle: () => void;
}

export function QuizResult({ answerResults, closeQuiz, resetQuiz, resetArticle }: QuizResultProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  // One wrong answer is enough to lose gold, and one right answer is enough to avoid bronze:
  // [true, false, true] gives silver, [false, false] bronze. An empty list contains no false and
  // so gives gold.
  const medal = medalOf(answerResults);
  const { Trophy, title, detail, color, ink } = grades[medal];
  const text = { color: colors[ink], textAlign: 'center' } as const;
  const isBronze = medal === QuizMedal.BRONZE;
  // For [true, false, true] the detail text gets a count of 2 and a total of 3.
  const count = answerResults.filter(Boolean).length;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.picture}>
        <Trophy width="100%" />
        <QuizScoreElements width="100%" style={StyleSheet.absoluteFill} />
      </View>
      <Wave color={color}>
        <View style={styles.texts}>
          <Text type="small" style={text}>
            {formatMessage({ id: 'articles.quiz.result', defaultMessage: 'Result' })}
          </Text>
          <Text type="header2" role="heading" aria-level={2} style={[text, { fontFamily: fonts.recoletaBold }]}>
            {formatMessage({ id: title })}
          </Text>
          <ColorText
            textStyle={text}
            regularTextStyle={[styles.detail, text, { fontFamily: fonts.regular }]}
            boldTextStyle={{ fontFamily: fonts.semibold }}
          >
            {formatMessage({ id: detail }, { count, total: answerResults.length }).trim()}
          </ColorText>
        </View>
        <QuizResultBubbles width="100%" />
        <View style={styles.buttons}>
          <BottomSheetTouchable
            testID="quizDoneButton"
            onPress={closeQuiz}
            style={[styles.button, styles.pill, { backgroundColor: colors.white }]}
          >
            <Text style={{ color: colors.dusk, fontFamily: fonts.sourceCodeProBold, textTransform: 'uppercase' }}>
              {formatMessage({ id: 'articles.quiz.done', defaultMessage: 'Done' })}
            </Text>
          </BottomSheetTouchable>
          <BottomSheetTouchable
            testID="quizAgainButton"
            onPress={() => {
              // Must agree with the label below, which offers to read the article again after
              // bronze and to play again otherwise.
              if (isBronze) {
                closeQuiz();
                resetArticle();
              } else {
                // Leads back to the welcome page, from which the next run is started.
                resetQuiz();
              }
            }}
            style={styles.button}
          >
            <Text style={[text, { fontFamily: fonts.sourceCodeProBold, textTransform: 'uppercase' }]}>
              {formatMessage({ id: isBronze ? 'articles.quiz.readAgain' : 'articles.quiz.playAgain' })}
            </Text>
          </BottomSheetTouchable>
        </View>
      </Wave>
    </ScrollView>
  );
}

/**
 * The growing `page` and `texts` use up spare height on tall screens, which keeps the buttons at
 * the bottom. Longer content scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  picture: { width: '100%' },
  texts: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 8, gap: 8 },
  detail: { fontSize: 16, lineHeight: 24 },
  buttons: { paddingHorizontal: 16, paddingBottom: 16, gap: 4 },
  button: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  pill: { borderRadius: 24 },
});
