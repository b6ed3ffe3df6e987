import { getTheme } from '@kelvo/theme';
import { type Ref } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, type ViewStyle } from 'react-native';

interface SidewaysScrollViewProps extends ScrollViewProps {
  ref?: Ref<ScrollView>;
}

/** A horizontally scrolling row. If a mouse is connected, browsers show a scroll bar, which makes a row without a fixed height higher. */
export function SidewaysScrollView({ style, ...rest }: SidewaysScrollViewProps) {
  const bar: object = { scrollbarWidth: 'thin', scrollbarColor: `${getTheme().colors.mediumGrey} transparent` };
  return <ScrollView horizontal keyboardShouldPersistTaps="handled" {...rest} style={[styles.row, bar as ViewStyle, style]} />;
}

const styles = StyleSheet.create({ row: { flexGrow: 0, flexShrink: 0 } });
