import { useEffect, useRef } from 'react';

interface Pages {
  isFetching: boolean;
  hasNextPage: boolean;
  fetchNextPage: () => unknown;
}

/**
 * What a list needs to grow when the user comes near its end. It tells so only once, which may be while the list is being fetched:
 * the page is asked for afterwards then.
 */
export function useNextPage({ isFetching, hasNextPage, fetchNextPage }: Pages) {
  const isWanted = useRef(false);
  const proceed = () => {
    if (isWanted.current && !isFetching) {
      isWanted.current = false;
      if (hasNextPage) {
        fetchNextPage();
      }
    }
  };
  useEffect(proceed);
  return {
    onEndReachedThreshold: 0.5,
    onEndReached: () => {
      isWanted.current = true;
      proceed();
    },
  };
}
