import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { type LayoutChangeEvent, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

export interface Pages {
  isFetching: boolean;
  hasNextPage: boolean;
  /** The last request failed. The next attempt waits until the user scrolls, because automatic retries would never end. */
  isFetchNextPageError: boolean;
  fetchNextPage: (options: { cancelRefetch: boolean }) => unknown;
}

/**
 * Props for a list that loads its next page when less than half a screen is left to scroll. `onEndReached` of a list is not enough: it may
 * not fire again for a user who is already at the end when a page arrives, and they would be stuck there.
 */
export function useNextPage({ isFetching, hasNextPage, isFetchNextPageError, fetchNextPage }: Pages, isHorizontal = false) {
  const isFocused = useIsFocused(); // a hidden list keeps its scroll position and would load all pages
  const place = useRef({ offset: 0, visible: 0, content: 0 });
  const proceed = () => {
    const { offset, visible, content } = place.current;
    const isNearEnd = visible > 0 && content - offset - visible <= visible / 2; // `visible` is 0 in a hidden tab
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
