import { shimmerColors } from '@kelvo/theme';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { prefersReducedMotion } from '../../../UI/prefersReducedMotion';

/** An animated placeholder for loading content. The animation runs in CSS, so that many placeholders don't slow the app down. */
export const ShimmerPlaceholder = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View aria-hidden style={[styles.block, style]}>
    <View style={[StyleSheet.absoluteFill, light as ViewStyle]} />
  </View>
);

const light: object = {
  backgroundImage: `linear-gradient(90deg, ${shimmerColors.join(', ')})`,
  ...(!prefersReducedMotion() && {
    animationKeyframes: { from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } },
    animationDuration: '1.5s',
    animationIterationCount: 'infinite',
  }),
};

const styles = StyleSheet.create({ block: { overflow: 'hidden', backgroundColor: shimmerColors[0] } });
