import { createContext, useContext, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { snapping, useSnapping, type SnapProps } from './useSnapping';

export interface PagerProps extends SnapProps {
  /** Called when the page is about to be seen; from then on the page stays. */
  renderPage: (page: number) => ReactNode;
  /** What a screen reader calls a page. */
  pageLabel?: (page: number) => string;
  /** Builds the next page while this one is looked at. */
  isBuiltAhead?: boolean;
  role?: 'group' | 'tabpanel';
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const Holding = createContext<(isTouched: boolean) => void>(() => undefined);

/** Content that keeps its touches to itself, such as a web page, tells here of them: pages that are held must not snap. */
export const useHoldPages = () => useContext(Holding);

/** Pages as wide as the pager. Each scrolls by itself. */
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
      // A browser may stand a fraction of a point beside the page.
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
  // Nothing to swipe to: the page in view takes the place of the others.
  hidden: { display: 'none' },
  page: { overflow: 'hidden', ...snapping({ scrollSnapAlign: 'start', scrollSnapStop: 'always', outlineStyle: 'none' }) },
});
