import { useCurrentProgram } from '../../../Account';
import { getProgramStateById, retryUpTo } from '../../../Api';
import { MAX_PROGRAM_WEEKS } from '../../../Articles';
import { useProgramQuery } from './useProgramQuery';

/** The user's progress in the program, from the server. */
export function useProgramState() {
  const { programId } = useCurrentProgram();
  const { data, isLoading, error, refetch } = useProgramQuery({
    queryKey: ['PROGRAM_STATE_QUERY_KEY'],
    ask: () => getProgramStateById(programId),
    retry: retryUpTo(1), // only one retry: the page sends several requests one after the other, and the user waits for all of them
    enabled: programId !== 0,
  });
  const currentWeek = data?.past.length ?? 0;
  return { programState: data, currentWeek, progress: currentWeek / MAX_PROGRAM_WEEKS, isLoading, error, refetch };
}
