export { default as AfterQuestionnaireFilters } from './AfterQuestionnaireFilters';
export { default as BeforeQuestionnaireFilters } from './BeforeQuestionnaireFilters';
export { default as NoResults } from './NoResults';
export { FlareUpNotice, PostFlareUpNotice } from './notices';
export * from './marks';
export { LockedFilter, NothingServed, PlatePlaceholder } from './states';
