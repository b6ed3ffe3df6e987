import {
  type Client,
  getQuestionnaire,
  getQuestionnaireBlocks,
  getSubmissionByQuestionnaireSlug,
  patchSubmission,
  type QuestionnaireSubmission,
  retryUpTo,
} from '@kelvo/core/Api';
import { useDietChange } from '@kelvo/core/Diet';
import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';

const submissionKey = (slug: string) => [`fetch-submission-${slug}`];

/** Loads everything again each time a questionnaire is opened: the user may have continued it on another device. */
export function useQuestionnaireQueries(client: Client, slug: string) {
  const shared = { retry: retryUpTo(1) }; // only one retry, because the user is waiting
  const questionnaire = useQuery({
    ...shared,
    queryKey: [`fetch-questionnaire-${slug}`],
    queryFn: () => getQuestionnaire(client, slug),
  });
  const blocks = useQuery({
    ...shared,
    queryKey: [`fetch-questionnaire-blocks-${slug}`],
    queryFn: () => getQuestionnaireBlocks(client, slug),
  });
  const submission = useQuery({
    ...shared,
    queryKey: submissionKey(slug),
    queryFn: () => getSubmissionByQuestionnaireSlug(client, slug),
    refetchOnMount: 'always',
  });
  const all = [questionnaire, blocks, submission];
  return {
    questionnaire: questionnaire.data,
    blocks: blocks.data,
    submission: submission.data,
    isFetching: all.some(({ isFetching }) => isFetching),
    hasFailed: all.some(({ isError, data }) => isError || !data),
    reload: async () => {
      await Promise.all(all.map(({ refetch }) => refetch()));
    },
  };
}

/** Saves all answers and updates the cache, even if the saved answers can't be read back from the server. */
async function save(queries: QueryClient, client: Client, submission: QuestionnaireSubmission): Promise<void> {
  const { slug } = submission;
  const queryKey = submissionKey(slug);
  await patchSubmission(client, submission);
  await queries.cancelQueries({ queryKey }); // a request that is still running may bring older answers
  const saved = queries.setQueryData(queryKey, submission);
  const onServer = await getSubmissionByQuestionnaireSlug(client, slug).catch(() => undefined);
  if (onServer && queries.getQueryData(queryKey) === saved) {
    queries.setQueryData(queryKey, onServer);
  }
}

export function useSubmissionSaver(client: Client) {
  const queries = useQueryClient();
  const changeDiet = useDietChange(); // the answers may include allergies, by which foods and recipes are filtered
  return (submission: QuestionnaireSubmission) => changeDiet(() => save(queries, client, submission));
}
