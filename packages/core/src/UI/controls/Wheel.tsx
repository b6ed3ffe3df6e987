import { getTheme } from '@kelvo/theme';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Platform, ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '../text';

const ROW = 40;
/** Once no scroll event came for so long, the wheel has come to rest. */
const REST_MS = 120;

export interface WheelProps {
  labels: readonly string[];
  /** The position in `labels`, or none. */
  selected?: number;
  onSelect: (position: number) => void;
  /** What the wheel sets, for screen readers. */
  label: string;
  /** Rows in view: an odd number. */
  rows?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

export function Wheel({ labels, selected, onSelect, label, rows = 5, style, testID }: WheelProps) {
  const { colors } = getTheme();
  const scroller = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** What the user chose last, so that the wheel isn't moved to where it already stands. */
  const chosen = useRef<number>(undefined);
  const isPlaced = useRef(false);
  const [middle, setMiddle] = useState(selected ?? 0);

  useLayoutEffect(() => {
    if (chosen.current !== selected || !isPlaced.current) {
      scroller.current?.scrollTo({ y: (selected ?? 0) * ROW, animated: isPlaced.current });
      chosen.current = selected;
      isPlaced.current = true;
    }
  }, [selected]);
  useEffect(() => () => clearTimeout(rest.current), []);

  const choose = (next: number) => {
    if (next !== chosen.current) {
      chosen.current = next;
      onSelect(next);
    }
  };
  const scrolled = (offset: number) => {
    const next = Math.min(labels.length - 1, Math.max(0, Math.round(offset / ROW)));
    setMiddle(next);
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      choose(next);
    }, REST_MS);
  };

  // React Native's types lack the keyboard.
  const keyboard: object = {
    tabIndex: 0,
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
        {...keyboard}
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
        scrollEventThrottle={16}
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
              if (row === middle) {
                choose(row);
              } else {
                scroller.current?.scrollTo({ y: row * ROW, animated: true });
              }
            }}
            style={[styles.row, { color: colors.black }, (row !== middle || selected === undefined) && styles.away]}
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
