import { CourseStatus } from '../../../Articles';

/** "disabled" marks a week that the user has not reached yet. Its row can still be expanded. */
export type RowState = 'open' | 'closed' | 'disabled';

export function statusOf(progress = 0) {
  if (progress === 1) {
    return CourseStatus.completed;
  }
  return progress === 0 ? CourseStatus.available : CourseStatus.partiallyCompleted;
}

export function weekStateOf(index: number, current: number): RowState {
  if (index === current) {
    return 'open';
  }
  return index < current ? 'closed' : 'disabled';
}
