/*
 * Wraps an error text in an alert role around the orange info block, so that it is both seen and
 * read out.
 */
import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

import { InfoBlock } from '../../../UI/forms';

/** An error message that screen readers announce immediately. */
export function ErrorNote({ text }: { text: string }) {
  const { colors, spacing } = getTheme();
  return (
    <View role="alert">
      <InfoBlock iconType="error" color={colors.darkOrange} title={text} style={{ marginBottom: spacing.sm }} />
    </View>
  );
}
