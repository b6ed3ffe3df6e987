export { DiseaseMonitoringIntroScreen } from './DiseaseMonitoringIntroScreen';
export { DiseaseMonitoringQuestionnaireScreen } from './DiseaseMonitoringQuestionnaireScreen';
export { DiseaseMonitoringResultsScreen } from './DiseaseMonitoringResultsScreen';
export { FlareUpIntroScreen } from './FlareUpIntroScreen';
