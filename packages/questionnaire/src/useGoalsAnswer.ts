import { type Client, getQuestionnaireSubmissions, type QuestionChoice } from '@kelvo/core/Api';
import { useQuery } from '@tanstack/react-query';

/** The goals that the user has chosen in this questionnaire. Only reads: `getSubmissionByQuestionnaireSlug` would begin a missing one. */
export const useGoalsAnswer = (client: Client, slug: string) =>
  useQuery({
    queryKey: ['GOALS_ANSWER', slug],
    queryFn: async () => {
      const { data } = await getQuestionnaireSubmissions(client);
      const answers = data.find((submission) => submission.slug === slug)?.answers ?? [];
      return (answers.find(({ question }) => question === 'motivation')?.value ?? []) as readonly QuestionChoice[];
    },
  });
