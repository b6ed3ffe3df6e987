import { type MealItem } from '../tracking/MealItem';
import { type TrackingData } from '../tracking/TrackingData';
import { type AccountInfo } from './AccountInfo';
import { type WaitingRecords } from './personalRecords';
import { type RecordCopies } from './recordCopies';

/** The data kept for a user who is not signed in, as stored in `UnsentWork.records`. */
export interface WaitingWork extends WaitingRecords {
  /** The account's fields with changes that are not uploaded yet. */
  account?: Partial<AccountInfo>;
  /** The account's fields that the server doesn't store, such as favourite recipes. */
  accountHere?: Partial<AccountInfo>;
  /** Encoded slices of the Redux store by name, and entries of the plain store by key. */
  slices?: Record<string, string>;
  keys?: Record<string, string>;
}

/** The format of app version 2.1: models that contain everything they link to, instead of `records`. */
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

/** Whether anything must be kept for the user: false when the value consists only of `undefined` and empty objects or lists. */
export const holdsSomething = (value: unknown): boolean =>
  typeof value === 'object' && value !== null ? Object.values(value).some(holdsSomething) : value !== undefined;
