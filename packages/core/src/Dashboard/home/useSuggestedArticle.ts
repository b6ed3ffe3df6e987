import { isAxiosError } from 'axios';

import { getSuggestedArticle, type SuggestedArticle, retryUpTo } from '../../Api';
import { useProgramQuery, useRefetchOnFocus } from '../../Features/HealthProgram';
import { getRetryHandler } from '../../UI/loading';

/** The result for status 404: there is nothing left to read until the next week begins. */
const nothing = { data: null };

async function ask(programId: number): Promise<{ data: SuggestedArticle | null }> {
  try {
    return await getSuggestedArticle(programId);
  } catch (error) {
    if (isAxiosError(error) && error.response?.status === 404) {
      return nothing;
    }
    throw error;
  }
}

function stateOf(answer: SuggestedArticle | null | undefined) {
  if (answer === undefined) {
    return undefined;
  }
  if (answer === null) {
    return 'isEmpty';
  }
  return 'program_status' in answer ? 'isCompleted' : 'isAvailable';
}

/** The article that the user should read next. Refetched each time the screen gets the focus. */
export function useSuggestedArticle(programId: number) {
  const query = useProgramQuery({
    queryKey: ['GET_SUGGESTED_ARTICLE', programId],
    ask: () => ask(programId),
    enabled: programId !== 0,
    retry: retryUpTo(1),
  });
  const { data, isLoading, refetch } = query;
  useRefetchOnFocus(refetch, programId !== 0);
  return {
    article: data?.id === undefined ? undefined : { ...data, id: data.id },
    state: stateOf(data),
    isLoading,
    retry: getRetryHandler(query),
  };
}
