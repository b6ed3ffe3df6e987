import { useFormatMessage } from '@kelvo/core/Language';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { useRef, useState } from 'react';
import { type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';

/** What hides less than this needs no hint. */
const WORTH_A_HINT = 50;
const NEAR_THE_END = 10;

/** Whether more lies below what can be seen. */
export function useScrollHint() {
  const [isShown, setShown] = useState(false);
  const heights = useRef({ content: 0, visible: 0 });
  const measure = (height: Partial<typeof heights.current>) => {
    Object.assign(heights.current, height);
    const { content, visible } = heights.current;
    setShown(visible > 0 && content - visible > WORTH_A_HINT);
  };
  return {
    isShown,
    scrollEventThrottle: 100,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => measure({ visible: nativeEvent.layout.height }),
    onContentSizeChange: (_: number, height: number) => measure({ content: height }),
    onScroll: ({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const hidden = contentSize.height - layoutMeasurement.height;
      setShown(hidden > 0 && contentOffset.y < hidden - NEAR_THE_END);
    },
  };
}

export function ScrollHint() {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  return (
    <View aria-hidden style={[styles.hint, { backgroundColor: colors.dusk }]}>
      <Text type="small" style={{ color: colors.white }}>
        {formatMessage({ id: 'questionnaires.v3.question.general.screen.scroll.more' })} ↓
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  hint: {
    position: 'absolute',
    right: 24,
    bottom: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 16,
    pointerEvents: 'none',
  },
});
