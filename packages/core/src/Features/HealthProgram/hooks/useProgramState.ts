import { useCurrentProgram } from '../../../Account';
import { getProgramStateById, upTo } from '../../../Api';
import { MAX_PROGRAM_WEEKS } from '../../../Articles';
import { useProgramQuery } from './useProgramQuery';

/** How far the user has come, as the server says. */
export function useProgramState() {
  const { programId } = useCurrentProgram();
  const { data, isLoading, error, refetch } = useProgramQuery({
    queryKey: ['PROGRAM_STATE_QUERY_KEY'],
    ask: () => getProgramStateById(programId),
    retry: upTo(1), // the page asks one after the other, and the user waits for both
    enabled: programId !== 0,
  });
  const currentWeek = data?.past.length ?? 0;
  return { programState: data, currentWeek, progress: currentWeek / MAX_PROGRAM_WEEKS, isLoading, error, refetch };
}
