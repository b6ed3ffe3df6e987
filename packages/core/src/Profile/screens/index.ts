export { HealthDataExport } from '../exports/HealthDataExport';
export { InteroperabilityVazozExport } from '../exports/InteroperabilityVazozExport';
export { TherapyReportInformationScreen } from '../exports/TherapyReportInformationScreen';
export { MoreScreen } from './MoreScreen';
export { Profile } from './Profile';
