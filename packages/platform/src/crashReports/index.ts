export { crashReports } from './crashReports';
export { type CrashReport, type CrashReportOptions, type Facts } from './report';
