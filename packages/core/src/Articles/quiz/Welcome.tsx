/*
 * Invites the user to the quiz before the first question, with a short explanation and two
 * buttons. It holds no state: starting and postponing are both left to the callbacks, so the owner
 * decides which page comes next. The page appears again when a finished quiz is played once more.
 */
import { getTheme } from '@kelvo/theme';
import { ScrollView, StyleSheet, View } from 'react-native';

import { QuizIntro } from '../../Images/Articles';
import { useFormatMessage } from '../../Language';
import { TouchableKelvo } from '../../UI/buttons';
import { Text } from '../../UI/text';

/**
 * `startQuiz` belongs to the filled button and `closeQuiz` to the flat one, which merely postpones
 * the quiz.
 */
export function Welcome({ startQuiz, closeQuiz }: { startQuiz: () => void; closeQuiz: () => void }) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  // Shared by both buttons, which add just their text colour. `as const` keeps 'uppercase' a
  // literal type, because a plain string isn't accepted as a `textTransform`.
  const label = { fontFamily: fonts.sourceCodeProBold, textTransform: 'uppercase' } as const;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <QuizIntro width="100%" />
      <View style={styles.texts}>
        <Text type="small" style={{ color: colors.primary, fontFamily: fonts.semibold }}>
          {formatMessage({ id: 'articles.quiz.retainKeyInfo', defaultMessage: 'Retain key information' })}
        </Text>
        <Text type="header2" role="heading" aria-level={2} style={{ color: colors.dusk, fontFamily: fonts.recoletaBold }}>
          {formatMessage({ id: 'articles.quiz.welcomeTitle', defaultMessage: 'Welcome to Quizzes!' })}
        </Text>
        <Text>{formatMessage({ id: 'articles.quiz.welcomeDescription' })}</Text>
      </View>
      <View style={styles.buttons}>
        <TouchableKelvo testID="quizStartButton" onPress={startQuiz} contentStyle={styles.button}>
          <Text style={[label, { color: colors.white }]}>
            {formatMessage({ id: 'articles.quiz.startQuiz', defaultMessage: 'Start Quiz' })}
          </Text>
        </TouchableKelvo>
        <TouchableKelvo testID="quizLaterButton" onPress={closeQuiz} containerStyle={styles.flat} contentStyle={styles.button}>
          <Text style={[label, { color: colors.primary }]}>
            {formatMessage({ id: 'articles.quiz.maybeLater', defaultMessage: 'Maybe Later' })}
          </Text>
        </TouchableKelvo>
      </View>
    </ScrollView>
  );
}

/**
 * `texts` takes the spare height and so pushes the buttons to the bottom edge. `flat` removes the
 * background of the second button, so that the first one stands out.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  texts: { flexGrow: 1, paddingHorizontal: 24, paddingVertical: 24, gap: 8 },
  buttons: { paddingHorizontal: 16, paddingBottom: 16, gap: 8 },
  button: { minHeight: 48 },
  flat: { backgroundColor: 'transparent' },
});
