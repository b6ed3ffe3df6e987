import { useQuery } from '@tanstack/react-query';

import { useCurrentProgram } from '../../../Account';
import { ProgrammesApi } from '../../../Api';

/** Tells whether the user has completed the entry questionnaire. All callers share one result and refetch it when it may be stale. */
export function useQuestionnaireStatus() {
  const { programId } = useCurrentProgram();
  const { data, isLoading, refetch } = useQuery({
    queryKey: ['QuestionnaireStatus'],
    queryFn: () => ProgrammesApi.getQuestionnaireStatus(programId),
    enabled: programId !== 0,
  });
  return { t0Completed: data?.t0Completed, t0StatusLoading: isLoading, refetchT0Status: refetch };
}
