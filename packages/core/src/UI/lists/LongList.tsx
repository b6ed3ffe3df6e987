import { windowSize } from '@kelvo/platform/window';
import { Fragment, type ReactNode, startTransition, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';

interface LongListProps<Item> {
  /** The list returns to its top when it gets another array. */
  items: readonly Item[];
  rowHeight: number;
  /** Should return a memoised component, so that a row re-renders only when its own props change. */
  renderRow: (item: Item) => ReactNode;
  /** Scrolls with the rows. */
  header?: ReactNode;
  headerHeight?: number;
  testID: string;
}

/** Number of extra rows above and below the visible ones, so that scrolling shows no gaps. */
const SPARE = 14;

/** Delay of the extra rows: longer than the time between two keystrokes, shorter than the time until the user starts to scroll. */
const TYPING_PAUSE_MS = 150;

/**
 * A virtualised list for searches in thousands of items. With each keystroke only the visible rows re-render; the extra rows around them
 * follow when the user pauses. React Native's own `FlatList` would render several times for each keystroke.
 */
export function LongList<Item>({ items, rowHeight, renderRow, header, headerHeight = 0, testID }: LongListProps<Item>) {
  const list = useRef<ScrollView>(null);
  const [height, setHeight] = useState(() => windowSize().height);
  const [scrolled, setScrolled] = useState<{ items?: readonly Item[]; first: number }>({ first: 0 });
  const [complete, setComplete] = useState<readonly Item[]>([]);
  const offset = useRef(0);
  useLayoutEffect(() => {
    // Scrolling forces the browser to lay out the page at once. While the user types, the list is mostly at its top already.
    if (offset.current !== 0) {
      list.current?.scrollTo({ y: 0, animated: false });
    }
  }, [items]);
  useEffect(() => {
    const timer = setTimeout(() => {
      startTransition(() => {
        setComplete(items);
      });
    }, TYPING_PAUSE_MS);
    return () => {
      clearTimeout(timer);
    };
  }, [items]);

  const isScrolled = scrolled.items === items;
  const first = isScrolled ? scrolled.first : 0;
  const seen = isScrolled || complete === items ? Infinity : Math.max(0, Math.ceil((height - headerHeight) / rowHeight));
  const from = Math.max(0, first - SPARE);
  const to = Math.min(items.length, first + Math.ceil(height / rowHeight) + SPARE);
  const drawn = [...items.slice(from, Math.min(to, seen)), ...complete.slice(Math.max(from, seen), to)];
  return (
    <ScrollView
      ref={list}
      testID={testID}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => {
        setHeight(nativeEvent.layout.height);
      }}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
        const row = Math.max(0, Math.floor((nativeEvent.contentOffset.y - headerHeight) / rowHeight));
        setScrolled((present) => (present.items === items && present.first === row ? present : { items, first: row }));
      }}
      keyboardShouldPersistTaps="handled"
      onTouchMove={Keyboard.dismiss}
    >
      {header}
      <View style={{ height: items.length * rowHeight, paddingTop: from * rowHeight }}>
        {drawn.map((item, index) => (
          // The key is the position, so that a search reuses the existing rows: this takes half the time of mounting new ones.
          <Fragment key={from + index}>{renderRow(item)}</Fragment>
        ))}
      </View>
    </ScrollView>
  );
}
