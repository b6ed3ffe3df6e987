/*
 * Keeps a tab bar and a pager on the same page, with `selected` from the parent as the common
 * source. A tap calls `onSelect`, and the changed `selected` then moves the pager; a swipe moves
 * the pager first and reports the page through `onBeforeSnap`.
 */
import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Pager } from './Pager';
import { TabBar } from './TabBar';
import { type SnapHandle } from './useSnapping';

export interface TabViewProps {
  titles: readonly string[];
  selected: number;
  /** Called when the user taps a tab or swipes to its page. */
  onSelect: (tab: number) => void;
  /** Called when the tab is first shown. From then on its page stays mounted. */
  renderPage: (tab: number) => ReactNode;
  /**
   * Left undefined, it takes the pager's default, which is true.
   */
  isSwipeable?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

export function TabView({ titles, selected, onSelect, renderPage, isSwipeable, style, testID }: TabViewProps) {
  const pager = useRef<SnapHandle>(null);
  useEffect(() => {
    // Does nothing if the pager is already there, as on mounting or after a swipe.
    pager.current?.snapTo(selected);
  }, [selected]);
  return (
    <View testID={testID} style={[styles.view, style]}>
      <TabBar titles={titles} selected={selected} onSelect={onSelect} />
      <Pager
        ref={pager}
        role="tabpanel"
        count={titles.length}
        initialPage={selected}
        pageLabel={(tab) => titles[tab] ?? ''}
        renderPage={renderPage}
        isBuiltAhead={false}
        isSwipeable={isSwipeable}
        onBeforeSnap={(tab) => {
          // `snapTo` calls this too, but then `tab` equals `selected`, and the parent isn't told
          // its own choice again.
          if (tab !== selected) {
            onSelect(tab);
          }
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1 } });
