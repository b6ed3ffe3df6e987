import { mapRealmMedicationSuperClassToMedicationSuperClass, type Medication, type MedicationCustom, TrackingData } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';

import { type FoundMedication, type MedicationCellState } from '../trackingTypes';

const isEntryOf = (medication: Medication | MedicationCustom) => (entry: TrackingData) =>
  medication.isMedicationCustom() ? !entry.medication && entry.text === medication.name : entry.medication?.id === medication.id;

const newEntry = (medication: Medication | MedicationCustom, timestamptracking: Date | null | undefined) =>
  Object.assign(new TrackingData('medications2'), {
    ...(medication.isMedicationCustom() ? { text: medication.name } : { medication: medication as Medication }),
    value: 1000,
    medicationUnit: medication.defaultUnit,
    didTrack: true,
    timestamptracking: timestamptracking ?? now(),
  });

/**
 * The present entries of the chosen medications, and one new entry for each medication without any. To keep several entries of one
 * medication, `chosen` must list it as many times.
 */
export function updateTrackingArrayWithMedications(
  chosen: readonly (FoundMedication | Medication)[],
  present: readonly TrackingData[],
  timestamptracking?: Date | null,
): TrackingData[] {
  const entries: TrackingData[] = [];
  for (const medication of chosen.map(mapRealmMedicationSuperClassToMedicationSuperClass)) {
    const isOwn = isEntryOf(medication);
    const known = present.find((entry) => isOwn(entry) && !entries.includes(entry));
    if (known || !entries.some(isOwn)) {
      entries.push(known ?? newEntry(medication, timestamptracking));
    }
  }
  return entries;
}

/** Cells that are known stay open or closed; new ones are closed. */
export const updateMedicationCellsExpandedState = (
  entries: readonly TrackingData[],
  cells: readonly MedicationCellState[],
): MedicationCellState[] =>
  entries.map(({ realmIdString }) => cells.find(({ cellKey }) => cellKey === realmIdString) ?? { cellKey: realmIdString, expanded: false });
