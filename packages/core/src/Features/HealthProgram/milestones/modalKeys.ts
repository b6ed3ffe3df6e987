import { ScreenNames } from '../../../Routes';

/** The milestones that have a modal, with the modal's route. */
export const modalRoutes = {
  QUESTIONNAIRE_UNLOCKED: ScreenNames.QuestionnaireUnlockedModal,
  QUESTIONNAIRE_T0_COMPLETED: ScreenNames.QuestionnaireT0CompletedModal,
  NEW_WEEK_UNLOCKED: ScreenNames.NewWeekUnlockedModal,
  PROGRESSION_REMINDER: ScreenNames.ProgressionReminderModal,
  WEEK_COMPLETED: ScreenNames.WeekCompletedModal,
  TWELVE_WEEKS_OVER: ScreenNames.TwelveWeeksOverModal,
  PROGRAM_COMPLETED: ScreenNames.ProgramCompletionModal,
  PHASE_0_COMPLETED: ScreenNames.Phase0CompletedModal,
} as const;

export type ModalKey = keyof typeof modalRoutes;
