import { type Language, type Texts } from '../http/language';
import { type Question, type Questions } from './model';

type Operator = '==' | '<';

/** An expression that makes the app end the check when it holds for the answer. */
function endOf(slug: string, operator: Operator, value: string | boolean) {
  const parts = [
    { type: 'answer', question: slug },
    { type: 'literal', value },
  ];
  return { type: 'comparison', operator, parts, outcome: { type: 'END_QUESTIONNAIRE' } };
}

/** The fields that only some types of questions have. */
function particulars(slug: string, question: Question, dayBefore: (days: number) => string, said: (texts: Texts) => string) {
  switch (question.type) {
    case 'boolean':
      return { expressions: [endOf(slug, '==', question.endsWith)] };
    case 'date':
      return { expressions: [endOf(slug, '<', dayBefore(question.oldestInDays))] };
    case 'integer':
      return { minimum: 0, maximum: question.maximum };
    case 'scale':
      return { labelMinimum: said(question.ends[0]), labelMaximum: said(question.ends[1]) };
    case 'decimal':
      return { predefined_units: question.measured };
    case 'single_choice':
    case 'multiple_choice':
      return {
        choices: Object.entries(question.choices)
          .map(([id, label]) => `- [${id}] ${said(label)}`)
          .join('\n'),
      };
  }
}

/** The questions in the format that the app expects. */
export function questionRecords(questions: Questions, language: Language, dayBefore: (days: number) => string) {
  const said = (texts: Texts) => texts[language];
  return Object.entries(questions).map(([slug, question]) => ({
    slug,
    type: question.type,
    question: said(question.text),
    ...(question.hint && { explanation: said(question.hint) }),
    choices: '',
    expressions: [],
    ...particulars(slug, question, dayBefore, said),
  }));
}
