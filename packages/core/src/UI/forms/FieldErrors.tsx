import { getTheme } from '@kelvo/theme';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { InfoBlock } from './InfoBlock';

export type FieldError = string | readonly string[];

/** What is wrong with a field, one line for each fault. Read out as soon as it appears. */
export function FieldErrors({ error, style }: { error?: FieldError | null; style?: StyleProp<ViewStyle> }) {
  const lines = typeof error === 'string' ? [error] : (error ?? []);
  if (!lines.some(Boolean)) {
    return null;
  }
  const color = getTheme().colors.darkOrange;
  return (
    <View aria-live="polite" style={[{ marginBottom: 5, gap: 5 }, style]}>
      {lines.map((line) => (
        <InfoBlock key={line} title={line} color={color} showIcon={false} />
      ))}
    </View>
  );
}
