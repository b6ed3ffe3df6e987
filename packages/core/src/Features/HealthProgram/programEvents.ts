import { createEvent } from '@kelvo/platform/events';

/** The user has completed the questionnaire that he enters the program with. */
export const [emitQuestionnaireT0Completed, useQuestionnaireT0CompletedListener] = createEvent('questionnaireT0Completed');
