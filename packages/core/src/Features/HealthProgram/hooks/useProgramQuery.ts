import { type QueryKey, useQuery } from '@tanstack/react-query';

import { type upTo } from '../../../Api';
import { useReportedProgress } from '../../../Articles';
import { type hasFirstLoadFailed } from '../../../UI/loading';

interface ProgramQuery<Data> {
  queryKey: QueryKey;
  ask: () => Promise<{ data: Data }>;
  enabled?: boolean | typeof hasFirstLoadFailed;
  retry?: ReturnType<typeof upTo>;
}

/** What the server says about the user's way through the program. It is asked once it has heard of all that he has read. */
export function useProgramQuery<Data>({ ask, ...options }: ProgramQuery<Data>) {
  const progressIsReported = useReportedProgress();
  return useQuery({
    ...options,
    queryFn: async () => {
      await progressIsReported();
      return (await ask()).data;
    },
  });
}
