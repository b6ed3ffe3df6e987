/*
 * Draws the row of tabs and keeps the selected one in the middle as far as the bar can scroll. The
 * selection belongs to the parent: taps and arrow keys only call `onSelect`, and the new
 * `selected` then triggers the scrolling. Layout events store the measured places in refs, because
 * they are needed for scrolling but not for drawing, and a state would render the bar again for
 * each tab.
 */
import { getTheme } from '@kelvo/theme';
import { memo, useCallback, useEffect, useRef } from 'react';
import { Pressable, StyleSheet, type ScrollView, type View } from 'react-native';

import { SidewaysScrollView } from '../lists';
import { Text } from '../text';
import { prefersReducedMotion } from '../prefersReducedMotion';

interface TabBarProps {
  titles: readonly string[];
  selected: number;
  onSelect: (tab: number) => void;
}

const steps: Record<string, number> = { ArrowRight: 1, ArrowLeft: -1 };

/** Tabs as wide as their titles. The selected one is scrolled into view. */
export const TabBar = memo(function TabBar({ titles, selected, onSelect }: TabBarProps) {
  const { colors, fonts } = getTheme();
  const bar = useRef<ScrollView>(null);
  const tabs = useRef<(View | null)[]>([]);
  const places = useRef<{ x: number; width: number }[]>([]);
  const barWidth = useRef(0);

  const show = useCallback(
    (isAnimated: boolean) => {
      // Undefined until the tab has been measured; then nothing scrolls.
      const place = places.current[selected];
      if (place) {
        // Puts the middle of the tab in the middle of the bar. A tab at 300 with a width of 100,
        // in a bar of 360, gives 300 + (100 - 360) / 2 = 170, so its middle is at 350 - 170 = 180.
        // For the first tabs the result can be negative.
        bar.current?.scrollTo({ x: place.x + (place.width - barWidth.current) / 2, animated: isAnimated });
      }
    },
    [selected],
  );
  // `show` changes only with `selected`, so this runs once per selection.
  useEffect(() => {
    show(!prefersReducedMotion());
  }, [show]);

  const byKeyboard: object = {
    onKeyDown: (event: KeyboardEvent) => {
      const next = selected + (steps[event.key] ?? 0);
      // Other keys add 0 and are ignored. `in` checks the index, so the arrows stop at both ends:
      // with three tabs, 3 and -1 are not in `titles`.
      if (next !== selected && next in titles) {
        event.preventDefault();
        onSelect(next);
        // The focus must follow the selection, because only the selected tab keeps `tabIndex` 0.
        tabs.current[next]?.focus();
      }
    },
  };
  return (
    <SidewaysScrollView
      {...byKeyboard}
      ref={bar}
      role="tablist"
      onLayout={({ nativeEvent }) => {
        // Must be stored before `show`, which reads it.
        barWidth.current = nativeEvent.layout.width;
        show(false);
      }}
      style={{ backgroundColor: colors.primaryDark }}
      contentContainerStyle={styles.tabs}
    >
      {titles.map((title, tab) => {
        const isSelected = tab === selected;
        return (
          <Pressable
            key={tab}
            ref={(view) => {
              tabs.current[tab] = view;
            }}
            role="tab"
            aria-selected={isSelected}
            tabIndex={isSelected ? 0 : -1}
            onLayout={({ nativeEvent }) => {
              places.current[tab] = nativeEvent.layout;
            }}
            onPress={() => {
              // Also called for the tab that is already selected.
              onSelect(tab);
            }}
            style={[styles.tab, { borderBottomColor: isSelected ? colors.white : 'transparent' }]}
          >
            <Text type="small" style={[styles.title, { color: colors.white, fontFamily: isSelected ? fonts.semibold : fonts.medium }]}>
              {title}
            </Text>
          </Pressable>
        );
      })}
    </SidewaysScrollView>
  );
});

const styles = StyleSheet.create({
  // If the tabs don't fill the width, they are spread over it.
  tabs: { minWidth: '100%', justifyContent: 'space-evenly' },
  tab: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 15, borderBottomWidth: 2 },
  title: { textAlign: 'center' },
});
