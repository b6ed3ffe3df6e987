import { type QuestionDefinition, type QuestionExpression, type QuestionnaireDefinition, type SubmissionAnswer } from '@kelvo/core/Api';

type Parts = Partial<QuestionDefinition> & Pick<QuestionDefinition, 'type' | 'block'>;

/** Builds a questionnaire. Its questions follow each other in the given order, unless one sets `next` itself. */
export function aQuestionnaire(questions: Readonly<Record<string, Parts>>): QuestionnaireDefinition {
  const slugs = Object.keys(questions);
  const complete = Object.entries(questions).map(([slug, parts], index): [string, QuestionDefinition] => [
    slug,
    {
      slug,
      next: slugs[index + 1] ?? null,
      required: false,
      is_important: false,
      question: slug,
      choices: [],
      other_option: null,
      none_of_above_option: null,
      ...parts,
    },
  ]);
  return { slug: 'IBS-main', name: '', explanation: '', intro: '', head: slugs[0] ?? '', questions: Object.fromEntries(complete) };
}

export function questionOf({ questions }: QuestionnaireDefinition, slug: string): QuestionDefinition {
  const question = questions[slug];
  if (!question) {
    throw new Error(`No question is called ${slug}`);
  }
  return question;
}

export const anAnswer = (question: string, value: SubmissionAnswer['value'], answered = '2026-03-10T09:00:00.000Z'): SubmissionAnswer => ({
  question,
  value,
  answered,
});

export const compared = (question: string, operator: string, value: QuestionExpression['value']): QuestionExpression => ({
  type: 'comparison',
  operator,
  parts: [
    { type: 'answer', question },
    { type: 'literal', value },
  ],
});

export const goTo = (question: string, when: QuestionExpression = { type: 'default' }): QuestionExpression => ({
  ...when,
  outcome: { type: 'GO_TO', question },
});

export const note = (text: string, when: QuestionExpression = { type: 'default' }): QuestionExpression => ({
  ...when,
  outcome: { type: 'SHOW_DISCLAIMER', text },
});
