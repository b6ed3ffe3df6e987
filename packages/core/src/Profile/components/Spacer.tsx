import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

/** The gap between the groups of a menu. */
export function Spacer({ size }: { size?: 'large' }) {
  const { spacing } = getTheme();
  return <View style={{ height: size === 'large' ? spacing.xl : spacing.md }} />;
}
