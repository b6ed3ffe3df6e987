/*
 * Finds the picture names for categories and types. Unknown names are handled differently: a type
 * gives `undefined`, while a category throws.
 */
import { type AnyTrackingKind, trackingKindOf } from './trackingKinds';
import { type TrackingCategory } from './trackingTypes';

// The names of pictures; the pictures themselves belong to the screens.

const categoryIcons = {
  weightCategory: 'iCNTrackingWeight',
  additionalSymptomsCategory: 'iCNTrackingAdditionalSymptoms',
  digestionCategory: 'iCNTrackingDigestive',
  foodCategory: 'iCNTrackingFood',
  medicationsCategory: 'iCNTrackingMeds',
  mentalCategory: 'iCNTrackingMental',
  notesCategory: 'iCNTrackingNotes',
  painCategory: 'iCNTrackingPain',
  periodCategory: 'iCNTrackingPeriod',
  skinCategory: 'iCNTrackingSkin',
  sleepCategory: 'iCNTrackingSleep',
  stoolCategory: 'iCNTrackingPoop',
  waterCategory: 'iCNTrackingWater',
  workoutCategory: 'iCNTrackingWorkout',
  heartburnAndRefluxCategory: 'iCNTrackingHeartburnAndReflux',
  stomachProblemsCategory: 'iCNTrackingStomach',
} as const satisfies Record<TrackingCategory, string>;

type Icon = AnyTrackingKind['icon'];
/**
 * `infer One` makes the conditional type treat each member of the union separately. Lists then
 * contribute their elements and single names stay as they are.
 */
export type TrackingTypeIcon = Icon extends infer One ? (One extends readonly (infer Name)[] ? Name : One) : never;
export type TrackingCategoryIcon = (typeof categoryIcons)[TrackingCategory];

/** Mood and stool have a picture for each position of the slider, counted from 1. */
export function trackingIconFrom(type: string, position = 0): TrackingTypeIcon | undefined {
  const icon = trackingKindOf(type)?.icon;
  // For mood, position 3 gives `iCNMoodOkay`. Position 0, or one beyond the list, gives the first
  // picture, which stands for no answer. Types with a single picture ignore the position.
  return typeof icon === 'object' ? (icon[position] ?? icon[0]) : icon;
}

export function trackingCategoryIconFrom(category: string): TrackingCategoryIcon {
  if (!isOf(categoryIcons, category)) {
    throw new Error('Tracking Category provided is not present');
  }
  return categoryIcons[category];
}

/**
 * Also narrows the name for the compiler, so that callers can index the table without a cast.
 */
const isOf = <Table extends object>(table: Table, name: string): name is Extract<keyof Table, string> => Object.hasOwn(table, name);
