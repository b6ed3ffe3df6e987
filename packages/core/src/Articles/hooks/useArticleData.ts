import { useQuery } from '@tanstack/react-query';

import { getArticelById } from '../../Api';

export function useArticleData({ id }: { id?: number }) {
  const { data, error, isLoading, refetch } = useQuery({
    queryKey: ['healthprogram.artilces.by.id', id],
    queryFn: () => getArticelById(id ?? 0),
    enabled: Boolean(id),
  });
  return { article: data?.data, error, isLoading, refetch };
}
