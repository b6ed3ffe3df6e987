import { createEvent } from '@kelvo/platform/events';

import { type ModulePhase, type ProgramWeek } from '../../Api';

/** Uses the server's field name. */
export interface DueQuestionnaire {
  questionnaire_slug?: string;
}

export const [emitModulePhaseComplete, useModulePhaseCompleteListener] = createEvent<Pick<ModulePhase, 'id'>>('modulePhaseComplete');
/** `index` is the week's number; the preparation is 0. */
export const [emitModuleComplete, useModuleCompleteListener] = createEvent<{ module: ProgramWeek; index: number }>('moduleComplete');
export const [emitProgramCompleted, useProgramCompletedListener] = createEvent('ProgramCompleted');

/** The user has completed the entry questionnaire. */
export const [emitQuestionnaireT0Completed, useQuestionnaireT0CompletedListener] = createEvent('questionnaireT0Completed');

// The server reports these milestones, see `useTimeBasedModals`. The events are for code that learns of one earlier; so far none does.
export const [emitNewWeekUnlocked, useNewWeekUnlockedListener] = createEvent('newWeekUnlocked');
export const [emitQuestionnaireUnlocked, useQuestionnaireUnlockedListener] = createEvent<DueQuestionnaire | undefined>(
  'QuestionnaireUnlocked',
);
export const [emitTwelveWeeksOver, useTwelveWeeksOverListener] = createEvent('TwelveWeeksOver');
export const [emitProgressionReminder, useProgressionReminderListener] = createEvent('ProgressionReminder');
