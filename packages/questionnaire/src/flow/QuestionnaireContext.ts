import { type QuestionnaireBlock, type QuestionnaireDefinition, type QuestionnaireSubmission } from '@kelvo/core/Api';
import { createContext, useContext } from 'react';

import { type PreviousQuestions } from '../model/path';
import { type CompletionScreenType } from './completionScreenType';

export interface QuestionnaireContextValue {
  slug: string;
  questionnaire: QuestionnaireDefinition | null;
  submission: QuestionnaireSubmission | null;
  /** The sections in their order, without those that have no questions. */
  blocks: readonly QuestionnaireBlock[] | null;
  isLoading: boolean;
  /** Rejects when the server did not take the answers. */
  submitAnswer: (submission: QuestionnaireSubmission) => Promise<void>;
  submittingAnswer: boolean;
  /** The error of the last save, `null` again once the next save begins. */
  submittingError: Error | null;
  /** Asks the user for confirmation first. */
  completeQuestionnaire: (onDone?: () => void) => void;
  completionScreenType: CompletionScreenType;
  userGroups: readonly string[];
  onExit: () => void;
  previousNavigationCache: PreviousQuestions;
  /** Whether the user may stop in the middle. */
  canSkip: boolean;
  /** Loads the questionnaire and the answers from the server again. */
  reload: () => void;
  /** The server lacks an answer, so the flow starts at the first unanswered question. */
  isIncomplete: boolean;
}

export const QuestionnaireContext = createContext<QuestionnaireContextValue>({
  slug: '',
  questionnaire: null,
  submission: null,
  blocks: null,
  isLoading: false,
  submitAnswer: async () => undefined,
  submittingAnswer: false,
  submittingError: null,
  completeQuestionnaire: () => undefined,
  completionScreenType: 'results-default',
  userGroups: [],
  onExit: () => undefined,
  previousNavigationCache: {},
  canSkip: true,
  reload: () => undefined,
  isIncomplete: false,
});

export const useQuestionnaire = () => useContext(QuestionnaireContext);
