import { getTheme } from '@kelvo/theme';
import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet, View, type DimensionValue, type ViewProps } from 'react-native';

import { prefersReducedMotion } from '../../UI/prefersReducedMotion';

/** The kinds of lists that the placeholder can imitate. */
export const SkeletonPlaceholderTypes = { FOOD_LIST: 'FOOD_LIST' } as const;

export interface SkeletonPlaceholderProps extends ViewProps {
  type?: keyof typeof SkeletonPlaceholderTypes;
  numberOfItems?: number;
}

const lines: Record<string, readonly DimensionValue[]> = { FOOD_LIST: ['100%', '80%'], other: ['70%', '100%', '80%', '68%', '40%'] };

/** An animated placeholder for content that is still loading. */
export function SkeletonPlaceholder({ type, numberOfItems = 1, style, ...rest }: SkeletonPlaceholderProps) {
  const isFoodList = type === SkeletonPlaceholderTypes.FOOD_LIST;
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    if (prefersReducedMotion()) {
      return undefined;
    }
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: Platform.OS !== 'web' });
    const fading = Animated.loop(Animated.sequence([fade(0.4), fade(1)]));
    fading.start();
    return () => {
      fading.stop();
    };
  }, [opacity]);
  const ground = { backgroundColor: getTheme().colors.skeleton };
  return (
    <View aria-hidden style={isFoodList && styles.centred}>
      {Array.from({ length: numberOfItems }, (_, item) => (
        <Animated.View key={item} {...rest} style={[styles.block, isFoodList && styles.food, { opacity }, style]}>
          <View style={[isFoodList ? styles.round : styles.square, ground]} />
          <View style={styles.lines}>
            {lines[isFoodList ? 'FOOD_LIST' : 'other']?.map((width, line) => (
              <View key={line} style={[styles.line, ground, { width }]} />
            ))}
          </View>
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  centred: { flex: 1, justifyContent: 'center' },
  block: { flexDirection: 'row', padding: 16, gap: 16 },
  food: { alignItems: 'center' },
  round: { width: 70, height: 70, borderRadius: 35 },
  square: { width: 120, height: 120, borderRadius: 4 },
  lines: { flex: 1, gap: 12 },
  line: { height: 12, borderRadius: 4 },
});
