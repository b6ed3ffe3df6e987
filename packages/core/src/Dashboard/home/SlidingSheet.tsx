import { getTheme } from '@kelvo/theme';
import { type ReactNode, useRef, useState } from 'react';
import { Animated, Platform, type ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { snapping } from '../../UI/pager';

interface SlidingSheetProps {
  /** How far the sheet is scrolled. */
  y: Animated.Value;
  /** The content that the sheet slides over. It stays in place and fades out. */
  cover: ReactNode;
  coverHeight: number;
  children: ReactNode;
}

/** A sheet that snaps to a position below the cover or on top of it. Its content doesn't re-render while it moves. */
export function SlidingSheet({ y, cover, coverHeight, children }: SlidingSheetProps) {
  const { colors } = getTheme();
  const { height } = useWindowDimensions();
  const scroller = useRef<ScrollView>(null);
  const [onScroll] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y } } }], { useNativeDriver: Platform.OS !== 'web' }),
  );
  const opacity = y.interpolate({ inputRange: [0, coverHeight / 2, coverHeight], outputRange: [1, 0.8, 0] });
  // Scrolls back to the cover when one of its elements gets the keyboard focus. React Native's types lack `onFocus` here.
  const byKeyboard: object = { onFocus: () => scroller.current?.scrollTo({ y: 0 }) };
  return (
    <Animated.ScrollView
      ref={scroller}
      testID="dashboard_scroll_view"
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={1}
      onScroll={onScroll}
      stickyHeaderIndices={[0]}
      snapToOffsets={[0, coverHeight]}
      snapToEnd={false}
      style={[styles.scroller, snapping(nearby)]}
    >
      <Animated.View {...byKeyboard} testID="dashboard_cover" style={{ height: coverHeight, opacity }}>
        {cover}
      </Animated.View>
      <View style={[styles.sheet, snapping(start), { minHeight: height, backgroundColor: colors.white }]}>
        <View style={[styles.grip, { backgroundColor: colors.primary }]} />
        {children}
      </View>
      <View style={[styles.beginning, snapping(start)]} />
    </Animated.ScrollView>
  );
}

/** Not "mandatory": browsers would then jump back from the end of the sheet when it lies between two snap points. */
const nearby = { scrollSnapType: 'y proximity' };
const start = { scrollSnapAlign: 'start' };

const RADIUS = 24;

const styles = StyleSheet.create({
  scroller: { flex: 1, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS },
  sheet: { zIndex: 11, borderTopLeftRadius: RADIUS, borderTopRightRadius: RADIUS }, // above sticky content, which has 10
  grip: { width: 64, height: 4, borderRadius: 2, marginVertical: 12, alignSelf: 'center' },
  beginning: { position: 'absolute', top: 0, height: 1, width: 1 },
});
