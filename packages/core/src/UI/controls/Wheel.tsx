import { getTheme } from '@kelvo/theme';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../text';

const ROW = 40;
/** Once no scroll event came for so long, the wheel stands still. */
const REST_MS = 120;

export interface WheelProps {
  labels: readonly string[];
  /** The position in `labels`, or none. */
  selected?: number;
  /** Each row that comes to the middle. The wheel turns back to `selected` when a row isn't taken. */
  onSelect: (position: number) => void;
  /** What the wheel sets, for screen readers. */
  label: string;
  /** Rows in view: an odd number. */
  rows?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A screen reader on a phone turns the wheel with the keys to the right and left. */
const steps: Record<string, number> = { ArrowDown: 1, ArrowRight: 1, ArrowUp: -1, ArrowLeft: -1 };

export function Wheel({ labels, selected, onSelect, label, rows = 5, style, testID }: WheelProps) {
  const { colors } = getTheme();
  const scroller = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const middle = useRef<number>(undefined);
  /** The wheel turns by itself: the rows that it passes are nobody's choice. */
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

  // React Native's types lack the keyboard and the mouse.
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
        scrollEventThrottle={1} // the last event of a turn must not be left out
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

/** Browsers snap by style, phones by `snapToInterval`. */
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
