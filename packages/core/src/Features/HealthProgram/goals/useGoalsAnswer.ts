import { useQuery } from '@tanstack/react-query';

import { getQuestionnaireSubmissions } from '../../../Api';

interface Goal {
  id: number;
  label: string;
}

/** What the user hopes for, as he said in this questionnaire. Nothing is sent for those who have not begun it. */
export const useGoalsAnswer = (slug: string) =>
  useQuery({
    queryKey: ['GOALS_ANSWER', slug],
    queryFn: async () => {
      const { data } = await getQuestionnaireSubmissions();
      const answers = data.find((submission) => submission.slug === slug)?.answers ?? [];
      return (answers.find(({ question }) => question === 'motivation')?.value ?? []) as readonly Goal[];
    },
  });
