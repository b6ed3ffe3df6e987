import { useEffect, useState } from 'react';

import { getQuestionnaireSlug } from '../../../Api';

interface Answer {
  timePoint?: number;
  slug?: string;
  error?: unknown;
}

async function load(timePoint: number): Promise<Answer> {
  try {
    return { timePoint, slug: (await getQuestionnaireSlug(timePoint)).data.questionnaire };
  } catch (error) {
    return { timePoint, error };
  }
}

/** The questionnaire of a time point: 0 is the one with which the program begins. */
export function useQuestionnaireSlug(timePoint = 0): { questionnaireSlug: string | undefined; error: unknown } {
  const [answer, setAnswer] = useState<Answer>({});
  useEffect(() => {
    let isWanted = true;
    void load(timePoint).then((next) => {
      if (isWanted) {
        setAnswer(next);
      }
    });
    return () => {
      isWanted = false;
    };
  }, [timePoint]);
  const error = answer.timePoint === timePoint ? (answer.error ?? null) : null;
  return { questionnaireSlug: answer.slug, error };
}
