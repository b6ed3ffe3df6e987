import { getTheme } from '@kelvo/theme';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { type MessageId, useFormatMessage } from '../../../../Language';
import { Text } from '../../../../UI/text';
import { type Level, type PasswordStrength } from '../model/passwordStrength';

const levels = {
  0: { text: 'passwordstrength.label.0', color: 'darkOrange' },
  1: { text: 'passwordstrength.label.1', color: 'darkOrange' },
  2: { text: 'passwordstrength.label.2', color: 'prompotingYellow' },
  3: { text: 'passwordstrength.label.3', color: 'blue' },
  4: { text: 'passwordstrength.label.4', color: 'confirmingGrey' },
} as const satisfies Record<Level, { text: MessageId; color: string }>;
const BARS = [0, 1, 2, 3, 4];

interface PasswordStrengthMeterProps {
  passwordStrength: PasswordStrength;
  style?: StyleProp<ViewStyle>;
}

/** Says how good a new password is, and what it lacks. */
export function PasswordStrengthMeter({ passwordStrength: { score, feedback, isSecure }, style }: PasswordStrengthMeterProps) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  const color = colors[levels[score].color];
  return (
    <View style={style}>
      <View aria-hidden style={styles.row}>
        {BARS.map((bar) => (
          <View key={bar} style={[styles.bar, { backgroundColor: bar < score ? color : colors.lightGrey }]} />
        ))}
      </View>
      <View aria-live="polite" style={[styles.row, styles.labels]}>
        <Text type="small" style={{ color, fontFamily: fonts.semibold }}>
          {formatMessage({ id: levels[score].text })}
        </Text>
        {isSecure && (
          <Text type="small" style={{ color: colors.confirmingGrey }}>
            {formatMessage({ id: 'passwordstrength.compliant' })}
          </Text>
        )}
      </View>
      {feedback.map((id) => (
        <Text key={id} type="small" style={{ color: colors.grey }}>
          • {formatMessage({ id })}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4 },
  bar: { flex: 1, height: 4, borderRadius: 2 },
  labels: { justifyContent: 'space-between', marginVertical: 6 },
});
