/*
 * Lays out rows of equal height and turns drags, arrow keys and screen reader actions into a new
 * order. All of them end in `move`, which hands a reordered copy to `onReorder`. The list keeps no
 * order of its own: a move becomes visible once the parent passes the new `items`.
 */
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { DragListRow, type DragRow } from './DragListRow';
import { useDragging } from './useDragging';

interface DragListProps<Item> {
  items: readonly Item[];
  /**
   * Must be unique and stay with the item when it moves, because React uses it to keep the row's
   * component.
   */
  keyOf: (item: Item) => string;
  /** What a screen reader calls the row's handle. */
  labelOf: (item: Item) => string;
  rowHeight: number;
  renderRow: (item: Item, row: DragRow) => ReactNode;
  onReorder: (items: Item[]) => void;
}

/** A list whose rows the user puts in order. */
export function DragList<Item>({ items, keyOf, labelOf, rowHeight, renderRow, onReorder }: DragListProps<Item>) {
  const list = useRef<View>(null);
  const scrollView = useRef<ScrollView>(null);
  // The handle of a row moved by an arrow key, kept until the new order is rendered. Screen reader
  // actions pass no handle, so they set no focus.
  const movedByKey = useRef<{ focus: () => void }>(undefined);
  const move = (from: number, to: number) => {
    const moved = items[from];
    // `to` is the place in the finished list: moving 0 to 2 turns A, B, C into B, C, A. A step up
    // from the first row gives -1 and is ignored.
    if (moved !== undefined && to >= 0 && to < items.length) {
      onReorder(items.toSpliced(from, 1).toSpliced(to, 0, moved));
    }
  };
  const { held, offset, grip, onScroll } = useDragging({ count: items.length, rowHeight, list, scrollView, onMove: move });

  // The browser removes the focus from a row that changes its place, so the focus is set again.
  useLayoutEffect(() => {
    movedByKey.current?.focus();
    movedByKey.current = undefined;
  }, [items]);

  return (
    <View ref={list} style={styles.list}>
      <ScrollView
        ref={scrollView}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          onScroll(nativeEvent.contentOffset.y);
        }}
      >
        {items.map((item, index) => (
          <DragListRow
            key={keyOf(item)}
            index={index}
            count={items.length}
            height={rowHeight}
            label={labelOf(item)}
            held={held}
            offset={offset}
            grip={grip}
            onStep={(step, handle) => {
              movedByKey.current = handle;
              move(index, index + step);
            }}
            render={(row) => renderRow(item, row)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1, backgroundColor: '#fff' } });
