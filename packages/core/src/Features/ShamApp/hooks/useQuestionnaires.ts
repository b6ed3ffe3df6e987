import { useQuery } from '@tanstack/react-query';

import { useCurrentProgram } from '../../../Account';
import { getQuestionnaires } from '../../../Api';

export function useQuestionnaires() {
  const { programId } = useCurrentProgram();
  const { data, refetch, isLoading, error } = useQuery({
    queryKey: [`fetch-questionnaires-${programId}`],
    queryFn: () => getQuestionnaires(programId),
  });
  return { questionnaires: data, refetch, isLoading, error };
}
