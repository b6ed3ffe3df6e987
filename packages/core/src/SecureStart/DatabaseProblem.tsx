import { useTheme } from '@kelvo/theme';
import { alert } from '@kelvo/platform/alerts';
import { ScrollView, StyleSheet, View } from 'react-native';

import { TemplateButton, TemplateTextButton } from '../UI/buttons';
import { Text } from '../UI/text';
import { Logo } from './Logo';
import { problemTexts, type StartProblem } from './problemTexts';

interface Props {
  problem: StartProblem;
  onRetry: () => void;
  onSetAside: () => void;
}

/** Shown in place of the app when the health database doesn't open. The database is set aside only after the user has confirmed it. */
export function DatabaseProblem({ problem, onRetry, onSetAside }: Props) {
  const { colors, spacing } = useTheme().theme;
  const texts = problemTexts();
  const { title, text, button = texts.retry } = texts.problems[problem];
  const askToSetAside = () => {
    alert(texts.setAsideTitle, texts.setAsideText, [
      { text: texts.cancel, style: 'cancel' },
      { text: texts.setAside, style: 'destructive', onPress: onSetAside },
    ]);
  };
  return (
    <ScrollView
      testID="database_problem"
      style={{ backgroundColor: colors.ice }}
      contentContainerStyle={[styles.content, { padding: spacing.md, gap: spacing.md }]}
    >
      <Logo />
      <View role="alert" style={{ gap: spacing.xs }}>
        <Text type="header3" style={styles.centred}>
          {title}
        </Text>
        <Text style={styles.centred}>{text}</Text>
      </View>
      <View style={[styles.buttons, { gap: spacing.sm }]}>
        <TemplateButton title={button} onPress={onRetry} testID="database_problem_retry_button" accessibilityLabel={button} />
        {problem === 'key-or-file' || problem === 'not-upgraded' ? (
          <TemplateTextButton
            title={texts.setAside}
            accessibilityLabel={texts.setAside}
            testID="database_problem_set_aside_button"
            onPress={askToSetAside}
          />
        ) : null}
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  centred: { textAlign: 'center', maxWidth: 340 },
  buttons: { alignSelf: 'stretch', alignItems: 'stretch' },
});
