import { useMemo, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useNativeDriver } from './animation';
import { MAX_HEADER_HEIGHT } from './headerSize';
import { CoverImage, type CoverImageProps } from './parts';

export interface CoverScrollViewProps extends Omit<CoverImageProps, 'y'> {
  style?: StyleProp<ViewStyle>;
  scrollViewStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Content that scrolls over a cover picture. */
export function CoverScrollView({ style, scrollViewStyle, children, ...cover }: CoverScrollViewProps) {
  const y = useMemo(() => new Animated.Value(0), []);
  const onScroll = useMemo(() => Animated.event([{ nativeEvent: { contentOffset: { y } } }], { useNativeDriver }), [y]);
  return (
    <View style={style}>
      <CoverImage y={y} {...cover} />
      <Animated.ScrollView
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={onScroll}
        style={[styles.scrolled, scrollViewStyle]}
      >
        <View style={styles.spacer} />
        {children}
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ scrolled: { flexGrow: 1 }, spacer: { height: MAX_HEADER_HEIGHT } });
