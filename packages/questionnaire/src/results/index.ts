// Loads with the first result: who answers questions doesn't need it.
export { QuestionnairePdfReport } from './QuestionnairePdfReport';
export { QuestionnaireResultsScreen } from './QuestionnaireResultsScreen';
