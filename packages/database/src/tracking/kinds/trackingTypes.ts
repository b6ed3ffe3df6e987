/*
 * Defines the names of entry types and of the categories that group them, and converts between the
 * two. The link between them is held only in `trackingKinds`: one direction reads the category of
 * a kind, the other filters all kinds by category. Both conversions take plain strings and throw
 * on unknown names, so callers with unchecked input can test a category with the guard first.
 */
import { trackingKindOf, trackingKinds } from './trackingKinds';

/** The types of journal entries. The values are stored and exchanged with the server; `trackingKinds` describes each type. */
export const TrackingType = {
  additionalSymptomsType: 'additionalSymptoms',
  bloatingType: 'bloating',
  foodType: 'food',
  headacheType: 'headache',
  /** Only used by old entries. Today, each medication is an entry of `medicationsType2`. */
  medicationsType: 'medications',
  medicationsType2: 'medications2',
  moodType: 'mood',
  notesType: 'notes',
  otherPainType: 'otherPain',
  tummyPainType: 'pain',
  periodType: 'periodCycle',
  skinType: 'skin',
  sleepType: 'sleep',
  stoolType: 'stool',
  stressType: 'stress',
  waterType: 'water',
  workoutType: 'workout',
  weightType: 'weight',
  heartburnType: 'heartburn',
  refluxType: 'reflux',
  stomachPainType: 'stomachPain',
  fullnessType: 'fullness',
} as const;
/**
 * The union of the values, such as 'pain', not of the keys, such as `tummyPainType`. It shares its
 * name with the constant, so one import gives both.
 */
export type TrackingType = (typeof TrackingType)[keyof typeof TrackingType];

/** The categories that the user sees, selects and sorts. The values are never sent to the server. */
export const TrackingCategory = {
  additionalSymptomCategoryType: 'additionalSymptomsCategory',
  digestionCategoryType: 'digestionCategory',
  foodCategoryType: 'foodCategory',
  medicationsCategoryType: 'medicationsCategory',
  mentalCategoryType: 'mentalCategory',
  notesCategoryType: 'notesCategory',
  painCategoryType: 'painCategory',
  periodCategoryType: 'periodCategory',
  skinCategoryType: 'skinCategory',
  sleepCategoryType: 'sleepCategory',
  stoolCategoryType: 'stoolCategory',
  waterCategoryType: 'waterCategory',
  workoutCategoryType: 'workoutCategory',
  weightCategoryType: 'weightCategory',
  heartburnAndRefluxCategoryType: 'heartburnAndRefluxCategory',
  stomachProblemsCategoryType: 'stomachProblemsCategory',
} as const;
export type TrackingCategory = (typeof TrackingCategory)[keyof typeof TrackingCategory];

export const getTrackingTypeEnumValues = (): TrackingType[] => Object.values(TrackingType);

export function trackingCategoryTypeFrom(type: string): TrackingCategory {
  const kind = trackingKindOf(type);
  if (!kind) {
    throw new Error('Wrong tracking type specified');
  }
  return kind.category;
}

/**
 * Typed as a set of strings so that `has` accepts unchecked input. Unlike a lookup in an object, a
 * set does not find inherited names such as `toString`.
 */
const categories: ReadonlySet<string> = new Set(Object.values(TrackingCategory));

export const isTrackingCategory = (category: string): category is TrackingCategory => categories.has(category);

/**
 * Builds a new array on each call, in the order in which `trackingKinds` lists its keys.
 * Reordering that table therefore reorders the result.
 */
export function trackingTypesFrom(category: string): TrackingType[] {
  if (!isTrackingCategory(category)) {
    throw new Error('Wrong tracking category type specified');
  }
  return (Object.keys(trackingKinds) as TrackingType[]).filter((type) => trackingKinds[type].category === category);
}
