import { useQuery } from '@tanstack/react-query';

import { getArticelById } from '../../Api';
import { getRetryHandler } from '../../UI/loading';

export function useArticleData({ id }: { id?: number }) {
  const query = useQuery({
    queryKey: ['healthprogram.artilces.by.id', id],
    queryFn: () => getArticelById(id ?? 0),
    enabled: Boolean(id),
  });
  return { article: query.data?.data, isLoading: query.isLoading, retry: getRetryHandler(query) };
}
