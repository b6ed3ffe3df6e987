export { SilenceNotice } from './SilenceNotice';
export { WeekdayButtons } from './WeekdayButtons';
