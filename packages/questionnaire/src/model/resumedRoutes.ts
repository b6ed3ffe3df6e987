import { type QuestionnaireBlock, type QuestionnaireDefinition } from '@kelvo/core/Api';

import { QuestionnaireScreenNames as Names } from '../flow/screenNames';
import { findQuestion } from './expressions';
import { getBlockQuestions } from './path';

/**
 * The routes from the first section to the question `next`, as if the user had just passed through them, so that they can go back through
 * the earlier sections. Sections that are reached only by jumps are left out, because they have no last question to go back to.
 */
export function resumedRoutes(
  questionnaire: QuestionnaireDefinition,
  blocks: readonly QuestionnaireBlock[],
  { next, previous }: { next: string; previous: string | null },
) {
  const current = blocks.findIndex(({ id }) => id === findQuestion(questionnaire, next)?.block);
  const route = (name: string, index: number, params: object) => ({ key: `${name}${index}`, name, params });
  const firstHere = getBlockQuestions(questionnaire, blocks[current]?.id ?? 0)[0] ?? next;

  const earlier = blocks.slice(0, current).flatMap(({ id }) => {
    const questions = getBlockQuestions(questionnaire, id);
    const [first] = questions;
    return first === undefined ? [] : [{ first, last: questions.at(-1) }];
  });
  return [
    ...earlier.flatMap(({ first, last }, index) => [
      route(Names.SectionIntro, index, { nextQuestionSlug: first, previousQuestionSlug: earlier[index - 1]?.last ?? null }),
      route(Names.Questions, index, { startQuestionSlug: last }),
      route(Names.SectionOutro, index, { nextQuestionSlug: earlier[index + 1]?.first ?? firstHere, previousQuestionSlug: last }),
    ]),
    route(Names.SectionIntro, earlier.length, { nextQuestionSlug: firstHere, previousQuestionSlug: previous }),
    route(Names.Questions, earlier.length, { startQuestionSlug: next }),
  ];
}
