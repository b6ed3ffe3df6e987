import { type QuestionnaireBlock, type QuestionnaireDefinition, type QuestionnaireSubmission } from '@kelvo/core/Api';
import { createContext, useContext } from 'react';

import { type PreviousQuestions } from '../model/path';
import { type CompletionScreenType } from './completionScreenType';

export interface QuestionnaireContextValue {
  slug: string;
  questionnaire: QuestionnaireDefinition | null;
  submission: QuestionnaireSubmission | null;
  /** In their order, and only those that questions belong to. */
  blocks: readonly QuestionnaireBlock[] | null;
  isLoading: boolean;
  /** Rejects when the server did not take the answers. */
  submitAnswer: (submission: QuestionnaireSubmission) => Promise<void>;
  submittingAnswer: boolean;
  /** Of the last save, until the next begins. */
  submittingError: Error | null;
  /** Asks the user first. */
  completeQuestionnaire: (onDone?: () => void) => void;
  completionScreenType: CompletionScreenType;
  userGroups: readonly string[];
  /** Leaves the questionnaire. */
  onExit: () => void;
  previousNavigationCache: PreviousQuestions;
  /** Whether the user may stop in the middle. */
  canSkip: boolean;
  /** Asks the server for everything again. */
  reload: () => void;
  /** The server misses an answer: the flow begins at the first open question. */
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
