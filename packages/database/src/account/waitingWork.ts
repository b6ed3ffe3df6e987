import { type MealItem } from '../tracking/MealItem';
import { type TrackingData } from '../tracking/TrackingData';
import { type AccountInfo } from './AccountInfo';
import { type WaitingRecords } from './personalRecords';
import { type RecordCopies } from './recordCopies';

/** What waits for a user who is not signed in, as the database keeps it. */
export interface WaitingWork extends WaitingRecords {
  /** What he had changed of his account and not sent. */
  account?: Partial<AccountInfo>;
  /** What no server knows of his account. */
  accountHere?: Partial<AccountInfo>;
  /** Under the names of slices, and of keys of the plain store. */
  slices?: Record<string, string>;
  keys?: Record<string, string>;
}

/** Version 2.1 kept the journal's models, each with all that belongs to it. */
interface OlderWork {
  entries?: TrackingData[];
  meals?: MealItem[];
  own?: RecordCopies;
  feedback?: object[];
}

export function readWaitingWork(text: string): WaitingWork {
  const { entries = [], meals = [], own, feedback, ...work } = JSON.parse(text) as WaitingWork & OlderWork;
  if (work.records) {
    return work;
  }
  const allMeals = [...meals, ...entries.flatMap(({ mealItems }) => mealItems)];
  const records: RecordCopies = {
    ...own,
    Feedback: feedback,
    CustomFoodItem: allMeals.flatMap(({ customFoodItems }) => customFoodItems),
    Medication: entries.flatMap(({ medication }) => medication ?? []),
    MedicationUnit: entries.flatMap(({ medicationUnit }) => medicationUnit ?? []),
    MealItem: allMeals,
    TrackingData: entries,
  };
  return { ...work, records };
}

/** A user of whom the server knows everything leaves nothing. */
export const holdsSomething = (value: unknown): boolean =>
  typeof value === 'object' && value !== null ? Object.values(value).some(holdsSomething) : value !== undefined;
