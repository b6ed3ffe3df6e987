import { createEvent } from '@kelvo/platform/events';

import { type ModulePhase, type ProgramWeek } from '../../Api';

/** As the server names it. */
export interface DueQuestionnaire {
  questionnaire_slug?: string;
}

export const [emitModulePhaseComplete, useModulePhaseCompleteListener] = createEvent<Pick<ModulePhase, 'id'>>('modulePhaseComplete');
/** `index` is the week's number; the preparation is 0. */
export const [emitModuleComplete, useModuleCompleteListener] = createEvent<{ module: ProgramWeek; index: number }>('moduleComplete');
export const [emitProgramCompleted, useProgramCompletedListener] = createEvent('ProgramCompleted');

/** The user has completed the questionnaire that he enters the program with. */
export const [emitQuestionnaireT0Completed, useQuestionnaireT0CompletedListener] = createEvent('questionnaireT0Completed');

// Of these the server tells by itself. Whoever learns of one earlier may raise it.
export const [emitNewWeekUnlocked, useNewWeekUnlockedListener] = createEvent('newWeekUnlocked');
export const [emitQuestionnaireUnlocked, useQuestionnaireUnlockedListener] = createEvent<DueQuestionnaire | undefined>(
  'QuestionnaireUnlocked',
);
export const [emitTwelveWeeksOver, useTwelveWeeksOverListener] = createEvent('TwelveWeeksOver');
export const [emitProgressionReminder, useProgressionReminderListener] = createEvent('ProgressionReminder');
