import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';

import { getModuleToolkitItems, type ToolkitItem } from '../../../Api';
import { useReportedProgress } from '../../../Articles';

const nothing: readonly ToolkitItem[] = [];

/** What the program gives the user to look things up, by kind. */
export function useToolkitData() {
  const progressIsReported = useReportedProgress();
  const { data, isLoading, error, refetch } = useQuery({
    queryKey: ['TOOLKIT_QUERY_KEY'],
    queryFn: async () => {
      await progressIsReported();
      return (await getModuleToolkitItems()).data;
    },
  });
  const items = data ?? nothing;
  const lists = useMemo(() => {
    const ofType = (type: ToolkitItem['type']) => items.filter((item) => item.type === type);
    return { articles: ofType('article'), reports: ofType('report'), foodLists: ofType('food_list') };
  }, [items]);
  return { isLoading, error, refetch, ...lists };
}
