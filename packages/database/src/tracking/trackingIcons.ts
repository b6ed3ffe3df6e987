import { type TrackingCategory, type TrackingType } from './trackingTypes';

// The names of pictures; the pictures themselves belong to the screens.

const moodIcons = ['iCNMoodEmpty', 'iCNMoodVeryGood', 'iCNMoodGood', 'iCNMoodOkay', 'iCNMoodNotGood', 'iCNMoodAwful'] as const;
const stoolIcons = ['poop0', 'poop1', 'poop2', 'poop3', 'poop4', 'poop5', 'poop6', 'poop7', 'poop8'] as const;

const typeIcons = {
  additionalSymptoms: 'iCNAdditionalSymptoms',
  bloating: 'iCNBloating',
  food: 'iCNFood',
  headache: 'iCNHeadache',
  medications: 'iCNMedication',
  medications2: 'iCNMedication',
  notes: 'iCNNotes',
  otherPain: 'iCNOtherPain',
  pain: 'iCNTummypain',
  periodCycle: 'iCNPeriod',
  skin: 'iCNSkin',
  sleep: 'iCNSleep',
  stress: 'iCNStress',
  water: 'iCNWater',
  workout: 'iCNWorkout',
  weight: 'iCNWeight',
  heartburn: 'iCNHeartburn',
  reflux: 'iCNReflux',
  stomachPain: 'iCNStomachPain',
  fullness: 'iCNFullStomach',
} as const satisfies Record<Exclude<TrackingType, 'mood' | 'stool'>, string>;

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

export type TrackingTypeIcon = (typeof typeIcons)[keyof typeof typeIcons] | (typeof moodIcons)[number] | (typeof stoolIcons)[number];
export type TrackingCategoryIcon = (typeof categoryIcons)[TrackingCategory];

/** Mood and stool have a picture for each position of the slider, counted from 1. */
export function trackingIconFrom(type: string, position = 0): TrackingTypeIcon | undefined {
  if (type === 'mood') {
    return moodIcons[position] ?? moodIcons[0];
  }
  if (type === 'stool') {
    return stoolIcons[position] ?? stoolIcons[0];
  }
  return isOf(typeIcons, type) ? typeIcons[type] : undefined;
}

export function trackingCategoryIconFrom(category: string): TrackingCategoryIcon {
  if (!isOf(categoryIcons, category)) {
    throw new Error('Tracking Category provided is not present');
  }
  return categoryIcons[category];
}

const isOf = <Table extends object>(table: Table, name: string): name is Extract<keyof Table, string> => Object.hasOwn(table, name);
