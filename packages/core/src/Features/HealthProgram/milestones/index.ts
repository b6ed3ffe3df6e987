export { Phase0CompletedModal } from './Phase0CompletedModal';
export {
  NewWeekUnlockedModal,
  ProgramCompletionModal,
  ProgressionReminderModal,
  TwelveWeeksOverModal,
  WeekCompletedModal,
} from './plainModals';
export { QuestionnaireT0CompletedModal } from './QuestionnaireT0CompletedModal';
export { QuestionnaireUnlockedModal } from './QuestionnaireUnlockedModal';
