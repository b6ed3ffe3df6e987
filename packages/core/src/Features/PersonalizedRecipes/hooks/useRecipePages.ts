import { hashKey, useInfiniteQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { type DietVersion, type RecipeResultsPage } from '../../../Api';
import { useDiet } from '../../../Diet';
import { retryOfMissing } from '../../../UI/loading';
import { type Pages } from './useNextPage';

interface RecipePages<Item> {
  /** What the list is of, and last the term that is searched in it. */
  queryKey: readonly [word: string, id: number | undefined, parameters: object | undefined, searchTerm: string];
  enabled: boolean;
  getPage: (diet: DietVersion, nextPageUrl: string, signal: AbortSignal) => Promise<{ data: RecipeResultsPage<Item> }>;
  onPage?: (items: Item[]) => void;
}

/**
 * A list that grows by pages. What it is asked for is part of its key: an answer to an earlier term or to other filters can't
 * take the place of the right one, however late it comes.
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
    // While another term is searched, what was found before stays; not so after a change of what the user must not eat.
    placeholderData: (former, formerQuery) => (formerQuery && hashKey(formerQuery.queryKey.slice(0, -1)) === list ? former : undefined),
    // Only the selected tab looks at its list. The others must still have theirs when the network is gone.
    gcTime: Infinity,
    meta: { isReported: true },
  });
  const { data, hasNextPage, fetchNextPage, isFetchNextPageError, isFetching, isSuccess } = query;
  const items = useMemo(() => data?.pages.flatMap(({ results }) => results), [data]);
  const pages: Pages = { isFetching, hasNextPage, isFetchNextPageError, fetchNextPage };
  return { items, pages, isFetching, isSuccess, retry: retryOfMissing(query) };
}
