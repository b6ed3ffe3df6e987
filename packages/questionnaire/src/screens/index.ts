export { AppQuestionnaireScreen } from './AppQuestionnaireScreen';
export { QuestionnaireScreen } from './QuestionnaireScreen';
export { useAccountOptions } from './useAccountOptions';
