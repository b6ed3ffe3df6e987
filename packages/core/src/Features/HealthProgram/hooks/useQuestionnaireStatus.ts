import { useQuery } from '@tanstack/react-query';

import { useCurrentProgram } from '../../../Account';
import { ProgrammesApi } from '../../../Api';

/** Whether the user has completed the entry questionnaire. The whole app shares one answer; its users say when to ask again. */
export function useQuestionnaireStatus() {
  const { programId } = useCurrentProgram();
  const { data, isLoading, refetch } = useQuery({
    queryKey: ['QuestionnaireStatus'],
    queryFn: () => ProgrammesApi.getQuestionnaireStatus(programId),
    enabled: programId !== 0,
  });
  return { t0Completed: data?.t0Completed, t0StatusLoading: isLoading, refetchT0Status: refetch };
}
