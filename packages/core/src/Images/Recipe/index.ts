export { default as AfterQuestionnaireFilters } from './AfterQuestionnaireFilters';
export { default as BeforeQuestionnaireFilters } from './BeforeQuestionnaireFilters';
export { default as NoResults } from './NoResults';
export { FlareUpNotice, PostFlareUpNotice } from './notices';
