import { localDatabase, MedicationCustom, type Stored, type TrackingData } from '@kelvo/database';

import { type ChosenMedication } from './useMedicationEdit';

const storedByName = (type: 'Medication' | 'MedicationCustom') => localDatabase.objects(type).filtered('deleted == false').sorted('name');

/** What was ever found or named on this device; the user's own at the end. */
export const getStoredMedications = (): ChosenMedication[] => [...storedByName('Medication'), ...storedByName('MedicationCustom')];

export const findCustomMedication = (name: string): Stored<'MedicationCustom'> | undefined =>
  localDatabase.objects('MedicationCustom').filtered('deleted == false AND name == $0', name)[0];

export function medicationOfEntry({ medication, text, medicationUnit }: TrackingData): ChosenMedication {
  return medication ?? findCustomMedication(text ?? '') ?? new MedicationCustom(text ?? '', medicationUnit);
}
