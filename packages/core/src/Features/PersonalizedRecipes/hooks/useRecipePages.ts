import { hashKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { type DietVersion, type RecipeResultsPage } from '../../../Api';
import { useDiet } from '../../../Diet';
import { getRetryHandler } from '../../../UI/loading';
import { type Pages } from './useNextPage';

interface RecipePages<Item> {
  /** Identifies the list. The search term must be the last element. */
  queryKey: readonly [word: string, id: number | undefined, parameters: object | undefined, searchTerm: string];
  enabled: boolean;
  getPage: (diet: DietVersion, nextPageUrl: string, signal: AbortSignal) => Promise<{ data: RecipeResultsPage<Item> }>;
  onPage?: (items: Item[]) => void;
}

/**
 * A paginated list. Everything that it is requested with is part of its query key, so that a late response for an earlier search term or
 * for other filters can't replace the current list.
 */
export function useRecipePages<Item>({ queryKey, enabled, getPage, onPage }: RecipePages<Item>) {
  const diet = useDiet();
  const [word, ...asked] = queryKey;
  const key = [word, diet.version, ...asked];
  const list = hashKey(key.slice(0, -1));
  const query = useInfiniteQuery({
    queryKey: key,
    enabled: enabled && diet.isAwaited,
    queryFn: async ({ pageParam, signal }) => {
      const { data: page } = await getPage(diet.version, pageParam, signal);
      onPage?.(page.results);
      return page;
    },
    initialPageParam: '',
    getNextPageParam: ({ next }) => next || undefined,
    // While another search term is loading, the previous results stay visible. After a change of diet they don't: they may be unsafe.
    placeholderData: (former, formerQuery) => (formerQuery && hashKey(formerQuery.queryKey.slice(0, -1)) === list ? former : undefined),
    // Only the selected tab uses its query. The other tabs must keep their lists in case the phone goes offline.
    gcTime: Infinity,
    meta: { isReported: true },
  });
  const { data, hasNextPage, fetchNextPage, isFetchNextPageError, isFetching, isSuccess } = query;
  const items = useMemo(() => data?.pages.flatMap(({ results }) => results), [data]);
  const pages: Pages = { isFetching, hasNextPage, isFetchNextPageError, fetchNextPage };
  return { items, pages, isFetching, isSuccess, retry: getRetryHandler(query) };
}
