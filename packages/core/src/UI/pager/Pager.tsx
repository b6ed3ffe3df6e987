import { createContext, useContext, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { snapping, useSnapping, type SnapProps } from './useSnapping';

export interface PagerProps extends SnapProps {
  /** Called when the page is about to become visible. From then on it stays mounted. */
  renderPage: (page: number) => ReactNode;
  /** What a screen reader calls a page. */
  pageLabel?: (page: number) => string;
  /** Renders the next page in advance. Defaults to true. */
  isBuiltAhead?: boolean;
  role?: 'group' | 'tabpanel';
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const Holding = createContext<(isTouched: boolean) => void>(() => undefined);

/** Returns a function to report touches that the pager doesn't receive, e.g. on an embedded web page: a held page must not snap. */
export const useHoldPages = () => useContext(Holding);

/** Pages side by side, each as wide as the pager. A long page needs its own scroll view. */
export function Pager({
  renderPage,
  pageLabel,
  isBuiltAhead = true,
  isSwipeable = true,
  role = 'group',
  style,
  testID,
  ...snap
}: PagerProps) {
  const { count, initialPage = 0, onBeforeSnap } = snap;
  const withNext = (page: number) => (isBuiltAhead ? [page, page + 1] : [page]);
  const [built, setBuilt] = useState<ReadonlySet<number>>(() => new Set(withNext(initialPage)));
  const build = (...pages: number[]) => {
    setBuilt((known) => (pages.every((page) => known.has(page)) ? known : new Set([...known, ...pages])));
  };
  const { page, width, scrollProps, setView, hold } = useSnapping({
    ...snap,
    isSwipeable,
    onBeforeSnap: (next) => {
      build(...withNext(next));
      onBeforeSnap?.(next);
    },
    onMove: (position) => {
      // In browsers the scroll position may be off by a fraction of a point.
      build(Math.floor(position + 0.01), Math.ceil(position - 0.01));
    },
  });
  return (
    <ScrollView {...scrollProps} testID={testID} style={[styles.pager, style]}>
      {Array.from({ length: count }, (_, index) => {
        const isAway = index !== page;
        const web: object = { inert: isAway, tabIndex: -1 };
        return (
          <View
            key={index}
            {...web}
            ref={setView(index)}
            role={role}
            aria-hidden={isAway}
            aria-label={pageLabel?.(index) ?? `${index + 1} / ${count}`}
            style={[styles.page, { width }, isAway && !isSwipeable && styles.hidden]}
          >
            {built.has(index) && <Holding value={hold}>{renderPage(index)}</Holding>}
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pager: { flex: 1, ...snapping({ scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' }) },
  // Without swiping, only the current page takes up space.
  hidden: { display: 'none' },
  page: { overflow: 'hidden', ...snapping({ scrollSnapAlign: 'start', scrollSnapStop: 'always', outlineStyle: 'none' }) },
});
