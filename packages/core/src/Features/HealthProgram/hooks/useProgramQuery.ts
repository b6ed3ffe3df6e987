import { type QueryKey, useQuery } from '@tanstack/react-query';

import { type retryUpTo } from '../../../Api';
import { useWaitForProgressReports } from '../../../Articles';
import { type hasFirstLoadFailed } from '../../../UI/loading';

interface ProgramQuery<Data> {
  queryKey: QueryKey;
  ask: () => Promise<{ data: Data }>;
  enabled?: boolean | typeof hasFirstLoadFailed;
  retry?: ReturnType<typeof retryUpTo>;
}

/** A query for data that depends on the user's progress. Waits for running progress reports first, because the data would be outdated. */
export function useProgramQuery<Data>({ ask, ...options }: ProgramQuery<Data>) {
  const progressIsReported = useWaitForProgressReports();
  return useQuery({
    ...options,
    queryFn: async () => {
      await progressIsReported();
      return (await ask()).data;
    },
  });
}
