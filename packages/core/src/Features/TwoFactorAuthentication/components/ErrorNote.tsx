import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

import { InfoBlock } from '../../../UI/forms';

/** Says what went wrong. Screen readers tell of it at once. */
export function ErrorNote({ text }: { text: string }) {
  const { colors, spacing } = getTheme();
  return (
    <View role="alert">
      <InfoBlock iconType="error" color={colors.darkOrange} title={text} style={{ marginBottom: spacing.sm }} />
    </View>
  );
}
