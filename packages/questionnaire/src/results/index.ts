// Loaded with the first result, because users who only answer questions don't need it.
export { QuestionnairePdfReport } from './QuestionnairePdfReport';
export { QuestionnaireResultsScreen } from './QuestionnaireResultsScreen';
