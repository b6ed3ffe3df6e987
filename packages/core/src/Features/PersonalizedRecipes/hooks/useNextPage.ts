import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

export interface Pages {
  isFetching: boolean;
  hasNextPage: boolean;
  /** The last try failed. The next one comes when the user moves the list, or it would go on and on. */
  isFetchNextPageError: boolean;
  fetchNextPage: (options: { cancelRefetch: boolean }) => unknown;
}

/**
 * What a list needs to grow while less than half its length lies before the user. A list's own `onEndReached` comes once, or not
 * at all for who was at the end already when the page came: he would be stuck there.
 */
export function useNextPage({ isFetching, hasNextPage, isFetchNextPageError, fetchNextPage }: Pages, isHorizontal = false) {
  const isFocused = useIsFocused(); // a list that is hidden keeps its place, and would go on to its end
  const place = useRef({ offset: 0, visible: 0, content: 0 });
  const proceed = () => {
    const { offset, visible, content } = place.current;
    const isNearEnd = visible > 0 && content - offset - visible <= visible / 2; // nothing is visible in a tab that is not shown
    if (isFocused && isNearEnd && hasNextPage && !isFetching) {
      fetchNextPage({ cancelRefetch: false });
    }
  };
  useEffect(() => {
    if (!isFetchNextPageError) {
      proceed();
    }
  });
  const note = (known: Partial<typeof place.current>) => {
    Object.assign(place.current, known);
    proceed();
  };
  return {
    scrollEventThrottle: 50,
    onScroll: ({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) => {
      note({ offset: isHorizontal ? contentOffset.x : contentOffset.y });
    },
    onLayout: ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      note({ visible: isHorizontal ? layout.width : layout.height });
    },
    onContentSizeChange: (width: number, height: number) => {
      note({ content: isHorizontal ? width : height });
    },
  };
}
