/*
 * Loads the current program's questionnaires and passes on both a retry handler and a plain
 * refetch.
 */
import { useQuery } from '@tanstack/react-query';

import { useCurrentProgram } from '../../../Account';
import { getQuestionnaires } from '../../../Api';
import { getRetryHandler } from '../../../UI/loading';

export function useQuestionnaires() {
  const { programId } = useCurrentProgram();
  // The program id is part of the key, so programs don't share cached results.
  const query = useQuery({
    queryKey: [`fetch-questionnaires-${programId}`],
    // Rejects without a request if there is no program id.
    queryFn: () => getQuestionnaires(programId),
  });
  return { questionnaires: query.data, isLoading: query.isLoading, retry: getRetryHandler(query), refetch: query.refetch };
}
