import { useMemo } from 'react';

import { getModuleToolkitItems, type ToolkitItem } from '../../../Api';
import { useProgramQuery } from './useProgramQuery';

const nothing: readonly ToolkitItem[] = [];

/** The program's toolkit items, by type. */
export function useToolkitData() {
  const { data, isLoading, error, refetch } = useProgramQuery({
    queryKey: ['TOOLKIT_QUERY_KEY'],
    ask: getModuleToolkitItems,
  });
  const items = data ?? nothing;
  const lists = useMemo(() => {
    const ofType = (type: ToolkitItem['type']) => items.filter((item) => item.type === type);
    return { articles: ofType('article'), reports: ofType('report'), foodLists: ofType('food_list') };
  }, [items]);
  return { isLoading, error, refetch, ...lists };
}
