import { getTheme } from '@kelvo/theme';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../text';

const ROW = 40;
/** The wheel counts as stopped when there was no scroll event for this long. */
const REST_MS = 120;

export interface WheelProps {
  labels: readonly string[];
  /** Index in `labels`. `undefined` when nothing is selected. */
  selected?: number;
  /** Called with each row that reaches the middle. If the parent doesn't pass it back as `selected`, the wheel scrolls back. */
  onSelect: (position: number) => void;
  /** The accessible name of the wheel. */
  label: string;
  /** Rows in view: an odd number. */
  rows?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Phone screen readers send the right and left arrow keys to change the value. */
const steps: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

export function Wheel({ labels, selected, onSelect, label, rows = 5, style, testID }: WheelProps) {
  const { colors } = getTheme();
  const scroller = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const middle = useRef<number>(undefined);
  /** True while the wheel scrolls by itself to `selected`. The rows that it passes are not chosen by the user, so they are not reported. */
  const isTurningItself = useRef(false);
  const [isInHand, setInHand] = useState(false);

  const waitForRest = () => {
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      isTurningItself.current = false;
      setInHand(false);
    }, REST_MS);
  };
  const turnToSelected = useEffectEvent(() => {
    const row = selected ?? 0;
    if (middle.current !== row) {
      isTurningItself.current = middle.current !== undefined;
      scroller.current?.scrollTo({ y: row * ROW, animated: isTurningItself.current });
      middle.current = row;
      waitForRest();
    }
  });
  useLayoutEffect(() => {
    if (!isInHand) {
      turnToSelected();
    }
  }, [selected, isInHand]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const scrolled = (offset: number) => {
    waitForRest();
    const next = Math.min(labels.length - 1, Math.max(0, Math.round(offset / ROW)));
    if (!isTurningItself.current && (next !== middle.current || selected === undefined)) {
      middle.current = next;
      setInHand(true);
      onSelect(next);
    }
  };
  const takeInHand = () => {
    isTurningItself.current = false;
  };

  // React Native's types lack keyboard and mouse events.
  const keyboardAndMouse: object = {
    tabIndex: 0,
    onWheel: takeInHand,
    onKeyDown: (event: KeyboardEvent) => {
      const step = steps[event.key];
      if (step) {
        event.preventDefault();
        const next = selected === undefined ? 0 : selected + step;
        if (next in labels) {
          onSelect(next);
        }
      }
    },
  };
  return (
    <View style={[{ height: rows * ROW }, style]}>
      <View style={[styles.middle, { top: ((rows - 1) / 2) * ROW, backgroundColor: colors.greyBg }]} />
      <ScrollView
        {...keyboardAndMouse}
        ref={scroller}
        testID={testID}
        accessibilityRole="adjustable"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={labels.length - 1}
        aria-valuenow={selected ?? 0}
        aria-valuetext={selected === undefined ? '' : labels[selected]}
        showsVerticalScrollIndicator={false}
        snapToInterval={ROW}
        decelerationRate="fast"
        scrollEventThrottle={1} // hardly any throttling, because the last scroll event decides which row is selected
        onTouchStart={takeInHand}
        onScroll={({ nativeEvent }) => {
          scrolled(nativeEvent.contentOffset.y);
        }}
        style={styles.wheel}
        contentContainerStyle={{ paddingVertical: ((rows - 1) / 2) * ROW }}
      >
        {labels.map((text, row) => (
          <Text
            key={`${row} ${text}`}
            maxFontSizeMultiplier={1}
            numberOfLines={1}
            onPress={() => {
              onSelect(row);
            }}
            style={[styles.row, { color: colors.black }, row !== selected && styles.away]}
          >
            {text}
          </Text>
        ))}
      </ScrollView>
    </View>
  );
}

/** Styles for scroll snapping, which only browsers need: native scroll views use `snapToInterval`. */
const snapping = (style: object): ViewStyle => (Platform.OS === 'web' ? style : {});

const styles = StyleSheet.create({
  middle: { position: 'absolute', left: 0, right: 0, height: ROW, borderRadius: 8 },
  wheel: snapping({ scrollSnapType: 'y mandatory', overscrollBehavior: 'contain' }),
  row: {
    height: ROW,
    lineHeight: ROW,
    fontSize: 20,
    textAlign: 'center',
    userSelect: 'none',
    ...(snapping({ scrollSnapAlign: 'center' }) as object),
  },
  away: { opacity: 0.4 },
});
