/*
 * Works out how far the user has got in one block of the questionnaire. It counts the block's
 * required questions that are done and, if some are left, looks at whether the user has got past
 * the block anyway.
 */
import { type QuestionnaireBlock, type QuestionnaireDefinition, type QuestionnaireSubmission } from '@kelvo/core/Api';

import { findAnswer } from './expressions';
import { isDone } from './isAnswerValid';
import { getFirstQuestionOfBlock, type PreviousQuestions } from './path';

export type BlockAnswerState = 'fully-answered' | 'partially-answered' | 'not-answered';

export function calculateQuestionnaireBlockAnswerState({
  questionnaire,
  submission: { answers },
  blockId,
  blocks,
  previousNavigationCache,
}: {
  questionnaire: QuestionnaireDefinition;
  submission: Pick<QuestionnaireSubmission, 'answers'>;
  blockId: number;
  blocks: readonly QuestionnaireBlock[];
  previousNavigationCache: PreviousQuestions;
}): BlockAnswerState {
  const isAnswered = (slug: string) => findAnswer(answers, slug) !== undefined;
  const required = Object.values(questionnaire.questions).filter((question) => question.block === blockId && question.required);
  const answered = required.filter((question) => isDone(question, answers));
  // Must come before the next check: a block without required questions has 0 of 0 done and counts
  // as not answered.
  if (answered.length === 0) {
    return 'not-answered';
  }
  if (answered.length === required.length) {
    return 'fully-answered';
  }
  // If the user has already reached the next block, the questionnaire's rules have skipped the remaining questions.
  const nextBlock = blocks[blocks.findIndex(({ id }) => id === blockId) + 1];
  // Undefined for the last block, which therefore stays partially answered until all its required
  // questions are done.
  const entry = nextBlock && getFirstQuestionOfBlock(questionnaire, nextBlock.id);
  // One answered question among those recorded as leading to the next block's first question is
  // enough.
  return entry && previousNavigationCache[entry]?.some(isAnswered) ? 'fully-answered' : 'partially-answered';
}
