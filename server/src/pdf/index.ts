export { openReport, type ReportPages } from './pages';
