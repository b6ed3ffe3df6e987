/*
 * Draws a red-bordered card with the name and description of each danger sign of one report. A
 * missing list counts as empty and draws nothing, so a caller can pass the report's field as it
 * is. The names serve as React keys and so must differ within a report.
 */
import { type QuestionnaireReport } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { Icon } from '@kelvo/core/UI/icons';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

/** Warning signs in the user's answers that a doctor must see, and what to do. Stands above all scores: a good one would play them down. */
export function DangerSigns({ signs = [] }: { signs?: QuestionnaireReport['signsDanger'] }) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  // The hook above must stay before this return, so that it also runs for a report without signs
  // when the user moves between reports.
  if (signs.length === 0) {
    return null;
  }
  return (
    <View testID="questionnaire-result-danger" style={[styles.card, { borderColor: colors.carrotRed }]}>
      <View style={styles.row}>
        <Icon name="warning" color={colors.carrotRed} />
        <Text type="header4" accessibilityRole="header" style={styles.text}>
          {formatMessage({ id: 'articles.questionnaire.result.dangerTitle' })}
        </Text>
      </View>
      {signs.map(({ name, description }) => (
        <View key={name}>
          <Text style={{ fontFamily: fonts.semibold }}>{name}</Text>
          <Text>{description}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, margin: 16, padding: 16, borderWidth: 1, borderRadius: 6, backgroundColor: '#fff1ef' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
});
