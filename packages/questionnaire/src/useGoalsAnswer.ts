import { type Client, getQuestionnaireSubmissions, type QuestionChoice } from '@kelvo/core/Api';
import { useQuery } from '@tanstack/react-query';

/** What the user hopes for, as he said in this questionnaire. Nothing is sent for those who have not begun it. */
export const useGoalsAnswer = (client: Client, slug: string) =>
  useQuery({
    queryKey: ['GOALS_ANSWER', slug],
    queryFn: async () => {
      const { data } = await getQuestionnaireSubmissions(client);
      const answers = data.find((submission) => submission.slug === slug)?.answers ?? [];
      return (answers.find(({ question }) => question === 'motivation')?.value ?? []) as readonly QuestionChoice[];
    },
  });
