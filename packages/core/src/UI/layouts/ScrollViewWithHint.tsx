import { getTheme } from '@kelvo/theme';
import { type Ref, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';

import { useFormatMessage } from '../../Language';
import { Text } from '../text';

/** If only this many points are hidden, they are just the empty space at the end, which needs no hint. */
const WORTH_A_HINT = 24;
const NEAR_THE_END = 10;

/** Tracks whether there is more content below the visible part. */
function useScrollHint() {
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

interface ScrollViewWithHintProps extends Omit<ScrollViewProps, keyof ReturnType<typeof useScrollHint>> {
  ref?: Ref<ScrollView>;
}

/** Shows a hint while there is more content below. Without it, a list that is cut off between two rows would look complete. */
export function ScrollViewWithHint(props: ScrollViewWithHintProps) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  const { isShown, ...scrollEvents } = useScrollHint();
  return (
    <View style={styles.body}>
      <ScrollView {...props} {...scrollEvents} />
      {isShown && (
        <View aria-hidden style={[styles.hint, { backgroundColor: colors.dusk }]}>
          <Text type="small" style={{ color: colors.white }}>
            {formatMessage({ id: 'questionnaires.v3.question.general.screen.scroll.more' })} ↓
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1 },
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
