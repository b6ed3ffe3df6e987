import { windowSize } from '@kelvo/platform/window';
import { Fragment, type ReactNode, startTransition, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';

interface LongListProps<Item> {
  /** Others are shown from their top. */
  items: readonly Item[];
  rowHeight: number;
  /** Gives a memoised component: a row is drawn again only when something of it changes. */
  renderRow: (item: Item) => ReactNode;
  /** Scrolls with the rows. */
  header?: ReactNode;
  headerHeight?: number;
  testID: string;
}

/** So many rows are ready above and below the window, for a finger that scrolls. */
const SPARE = 14;

/** Who types goes on sooner, who scrolls begins later. */
const TYPING_PAUSE_MS = 150;

/**
 * What a search finds among thousands. Only the rows around the window exist, and a letter fills those that can be seen; the spare
 * ones follow when the user pauses. React Native's own list draws itself several times for each letter.
 */
export function LongList<Item>({ items, rowHeight, renderRow, header, headerHeight = 0, testID }: LongListProps<Item>) {
  const list = useRef<ScrollView>(null);
  const [height, setHeight] = useState(() => windowSize().height);
  const [scrolled, setScrolled] = useState<{ items?: readonly Item[]; first: number }>({ first: 0 });
  const [complete, setComplete] = useState<readonly Item[]>([]);
  const offset = useRef(0);
  useLayoutEffect(() => {
    // To scroll makes the browser lay out everything at once, and a letter mostly finds the list at its top.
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
          // A search fills the rows that are there with others, which takes half the time of new ones.
          <Fragment key={from + index}>{renderRow(item)}</Fragment>
        ))}
      </View>
    </ScrollView>
  );
}
