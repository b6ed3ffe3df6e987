/*
 * Draws a horizontal bar whose fill and spoken percentage come from the same limited value.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View, type ViewProps } from 'react-native';

export interface ProgressBarProps extends ViewProps {
  /** 0 to 1 */
  progress?: number;
  progressTintColor?: string;
  /** `styleAttr` and `indeterminate` have no effect, but callers pass them: the bar is always horizontal and determinate. */
  styleAttr?: 'Horizontal';
  indeterminate?: false;
}

export function ProgressBar(props: ProgressBarProps) {
  // Takes out the two props without effect, so that they don't reach the `View` with the rest.
  const { progress = 0, progressTintColor, styleAttr: _, indeterminate: _i, style, ...rest } = props;
  const { colors } = getTheme();
  // Limits the value to 0 to 1: 1.7 gives 1 and -0.2 gives 0. The `|| 0` is for NaN, as from 0/0,
  // which `Math.min` and `Math.max` would pass on into the width.
  const done = Math.min(1, Math.max(0, progress || 0));
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(done * 100)}
      {...rest}
      style={[styles.track, { backgroundColor: colors.skeleton }, style]}
    >
      <View style={[styles.fill, { width: `${done * 100}%`, backgroundColor: progressTintColor ?? colors.primary }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 4, borderRadius: 2, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 2 },
});
