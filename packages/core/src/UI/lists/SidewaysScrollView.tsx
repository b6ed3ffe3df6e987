import { getTheme } from '@kelvo/theme';
import { type Ref } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, type ViewStyle } from 'react-native';

interface SidewaysScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A row in a page. Where there is a mouse, browsers show its scroll bar, which adds to a height that isn't set. */
export function SidewaysScrollView({ style, ...rest }: SidewaysScrollViewProps) {
  const bar: object = { scrollbarWidth: 'thin', scrollbarColor: `${getTheme().colors.mediumGrey} transparent` };
  return <ScrollView horizontal keyboardShouldPersistTaps="handled" {...rest} style={[styles.row, bar as ViewStyle, style]} />;
}

const styles = StyleSheet.create({ row: { flexGrow: 0, flexShrink: 0 } });
