/*
 * Gathers what a page needs about the section of a question. The hook takes the loaded data from
 * the questionnaire context, finds the question by its slug and then the block that the question
 * names, and hands out a result only when both are there.
 */
import {
  type QuestionDefinition,
  type QuestionnaireBlock,
  type QuestionnaireDefinition,
  type QuestionnaireSubmission,
} from '@kelvo/core/Api';
import { useMemo } from 'react';

import { findQuestion } from '../model/expressions';
import { useQuestionnaire } from './QuestionnaireContext';

export interface Section {
  questionnaire: QuestionnaireDefinition;
  submission: QuestionnaireSubmission;
  question: QuestionDefinition;
  block: QuestionnaireBlock;
  /** The section's number, starting at 1. */
  count: number;
  total: number;
}

/** A question with its section, `undefined` when the server's questionnaire lacks one of them. */
export function useSection(slug: string | null): Section | undefined {
  const { questionnaire, submission, blocks } = useQuestionnaire();
  return useMemo(() => {
    const question = questionnaire ? findQuestion(questionnaire, slug) : undefined;
    // Is -1 while the blocks are missing or when none matches. Reading the list at -1 gives
    // undefined, so the check below then returns undefined.
    const index = blocks?.findIndex(({ id }) => id === question?.block) ?? -1;
    const block = blocks?.[index];
    return questionnaire && submission && question && block
      ? { questionnaire, submission, question, block, count: index + 1, total: blocks.length }
      : undefined;
  }, [questionnaire, submission, blocks, slug]);
}
