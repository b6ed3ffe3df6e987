import { localDatabase, MedicationCustom, type Stored, type TrackingData } from '@kelvo/database';

import { type ChosenMedication } from './useMedicationEdit';

const storedByName = (type: 'Medication' | 'MedicationCustom') => localDatabase.objects(type).filtered('deleted == false').sorted('name');

/** All medications that were ever found or named on this device, with those that the user named at the end. */
export const getStoredMedications = (): ChosenMedication[] => [...storedByName('Medication'), ...storedByName('MedicationCustom')];

export const findCustomMedication = (name: string): Stored<'MedicationCustom'> | undefined =>
  localDatabase.objects('MedicationCustom').filtered('deleted == false AND name == $0', name)[0];

export function medicationOfEntry({ medication, text, medicationUnit }: TrackingData): ChosenMedication {
  return medication ?? findCustomMedication(text ?? '') ?? new MedicationCustom(text ?? '', medicationUnit);
}

/** Serialises medications of an unsaved selection. Those that the user named all share one id, so they are identified by their names. */
export const serializeMedications = (medications: readonly ChosenMedication[]): string =>
  JSON.stringify(medications.map(({ id, name }) => [id ?? 0, name ?? '']));

export const parseMedications = (text: string): ChosenMedication[] =>
  (JSON.parse(text) as [id: number, name: string][]).map(
    ([id, name]) => localDatabase.objectForPrimaryKey('Medication', id) ?? findCustomMedication(name) ?? new MedicationCustom(name),
  );
