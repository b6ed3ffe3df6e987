/*
 * Finds the label id for a tracking type or a tracking category. Types take their label from the
 * kind that describes them, while categories use the table below. Both lookups take any string and
 * return undefined for an unknown one instead of throwing.
 */
import { trackingKindOf, type TrackingLabel } from './trackingKinds';
import { isTrackingCategory, type TrackingCategory } from './trackingTypes';

/**
 * `satisfies` makes a missing or misspelled category a compile error, while `as const` keeps the
 * ids as literal types for the return type below.
 */
const categoryLabels = {
  additionalSymptomsCategory: '_common.additionalSymptoms',
  digestionCategory: '_common.digestion',
  foodCategory: '_common.food',
  medicationsCategory: '_common.medications',
  mentalCategory: '_common.mental',
  notesCategory: '_common.notes',
  painCategory: '_common.pain',
  periodCategory: '_common.period',
  skinCategory: '_common.skin',
  sleepCategory: '_common.sleep',
  stoolCategory: '_common.stool',
  waterCategory: '_common.water',
  workoutCategory: '_common.workout',
  weightCategory: '_common.bodyweight',
  heartburnAndRefluxCategory: '_common.heartburnandreflux',
  stomachProblemsCategory: '_common.stomachcomplaints',
} as const satisfies Record<TrackingCategory, string>;

export function labelFromTrackingType(type: string): { id: TrackingLabel } | undefined {
  const kind = trackingKindOf(type);
  return kind && { id: kind.label };
}

/**
 * The guard runs before the table is read, so inherited names such as `toString` do not count as
 * categories.
 */
export const labelFromTrackingCategoryType = (category: string): { id: (typeof categoryLabels)[TrackingCategory] } | undefined =>
  isTrackingCategory(category) ? { id: categoryLabels[category] } : undefined;
