import { useEffect, useMemo } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { theme } from './theme';

export interface AnimatedProgressBarProps {
  /** 0 to 100 */
  percentage: number;
  /** Tells screen readers what is in progress. Omitted when the bar is only a decoration, which they ignore. */
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  foreground?: StyleProp<ViewStyle>;
  background?: StyleProp<ViewStyle>;
}

export function AnimatedProgressBar({ percentage, accessibilityLabel, style, foreground, background }: AnimatedProgressBarProps) {
  const width = useMemo(() => new Animated.Value(0), []);
  useEffect(() => {
    if (percentage > 0) {
      Animated.spring(width, { toValue: percentage, useNativeDriver: false }).start();
    } else {
      width.setValue(0);
    }
  }, [percentage, width]);
  const spoken = accessibilityLabel
    ? ({
        role: 'progressbar',
        accessibilityLabel,
        'aria-valuemin': 0,
        'aria-valuemax': 100,
        'aria-valuenow': Math.round(percentage) || 0,
      } as const)
    : { 'aria-hidden': true };
  return (
    <View style={style} {...spoken}>
      <View style={[separatorStyles.background, background]} />
      <Animated.View
        style={[
          separatorStyles.foreground,
          foreground,
          // The spring animation goes slightly beyond its target at first, so the width is clamped.
          { width: width.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'], extrapolate: 'clamp' }) },
        ]}
      />
    </View>
  );
}

const separatorStyles = StyleSheet.create({
  background: { width: '100%', height: 1, backgroundColor: '#000', opacity: 0.25 },
  foreground: { position: 'absolute', left: 0, height: 2, backgroundColor: theme.colors.primary },
});
