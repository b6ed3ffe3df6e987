import { createEvent } from '@kelvo/platform/events';

import { type ModulePhase, type ProgramWeek } from '../../Api';

export const [emitModulePhaseComplete, useModulePhaseCompleteListener] = createEvent<Pick<ModulePhase, 'id'>>('modulePhaseComplete');
/** `index` is the week's number; the preparation is 0. */
export const [emitModuleComplete, useModuleCompleteListener] = createEvent<{ module: ProgramWeek; index: number }>('moduleComplete');
export const [emitProgramCompleted, useProgramCompletedListener] = createEvent('ProgramCompleted');

/** The user has completed the questionnaire that he enters the program with. */
export const [, useQuestionnaireT0CompletedListener] = createEvent('questionnaireT0Completed');
