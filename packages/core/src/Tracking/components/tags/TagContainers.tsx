import { Children, type ReactNode, useEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet, View } from 'react-native';

import { SidewaysScrollView } from '../../../UI/lists';
import { CHIP_HEIGHT, CHIP_MARGIN } from './Chip';

interface ContainerProps {
  children: ReactNode;
  isEnabled: boolean;
}

/** A scroll counts as ended after a pause of this length, because not every browser reports the end. */
const SETTLED_MS = 120;

/** Keeps a scroll view at the position where the user left it, also after it was unmounted. */
function useKeptOffset(axis: 'x' | 'y', offset: number, update: (offset: number) => void) {
  const view = useRef<ScrollView>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return {
    ref: view,
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      const next = nativeEvent.contentOffset[axis];
      clearTimeout(timer.current);
      timer.current = setTimeout(() => {
        update(next);
      }, SETTLED_MS);
    },
    onContentSizeChange: () => view.current?.scrollTo({ [axis]: offset, animated: false }),
  };
}

interface HorizontalContainerProps extends ContainerProps {
  xScrollPosition: number;
  updateScrollPosition: (offset: number) => void;
}

/** Two rows of chips, filled from the left: the first chip stands above the second. */
export function HorizontalContainer({ children, isEnabled, xScrollPosition, updateScrollPosition }: HorizontalContainerProps) {
  const chips = Children.toArray(children);
  const columns = chips.flatMap((chip, index) => (index % 2 ? [] : [[chip, chips[index + 1]]]));
  return (
    // While the container is disabled, touches go to the page below, so that the user can scroll the page.
    <View pointerEvents={isEnabled ? 'auto' : 'none'} style={styles.band}>
      <SidewaysScrollView
        {...useKeptOffset('x', xScrollPosition, updateScrollPosition)}
        showsHorizontalScrollIndicator={isEnabled}
        scrollEnabled={isEnabled}
        style={styles.rows}
        contentContainerStyle={styles.columns}
      >
        {columns.map((column, index) => (
          <View key={index}>{column}</View>
        ))}
      </SidewaysScrollView>
    </View>
  );
}

interface VerticalContainerProps extends ContainerProps {
  yScrollPosition: number;
  updateScrollPosition: (offset: number) => void;
}

/** Lines of chips that wrap. */
export function VerticalContainer({ children, isEnabled, yScrollPosition, updateScrollPosition }: VerticalContainerProps) {
  return (
    <View pointerEvents={isEnabled ? 'auto' : 'none'} style={styles.grid}>
      <ScrollView
        {...useKeptOffset('y', yScrollPosition, updateScrollPosition)}
        keyboardShouldPersistTaps="handled"
        scrollEnabled={isEnabled}
        contentContainerStyle={styles.lines}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // `band` and `grid` extend over the padding of the page to the edges of the card.
  band: { marginHorizontal: -16 },
  rows: { height: 2 * (CHIP_HEIGHT + 2 * CHIP_MARGIN) + 20 },
  columns: { paddingVertical: 10, paddingHorizontal: 16 - CHIP_MARGIN },
  grid: { flex: 1, marginHorizontal: -16 },
  lines: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 10, paddingHorizontal: 14 },
});
