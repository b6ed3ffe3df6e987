export { WeekdayButtons } from './WeekdayButtons';
