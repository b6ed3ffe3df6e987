import { localDatabase, mapRealmMedicationUnitToMedicationUnit, MedicationCustom, type Stored } from '@kelvo/database';

import { type CatalogueMedication } from '../../Api';

const firstUnit = () => localDatabase.objects('MedicationUnit')[0] ?? null;

/** Stores medications found in the catalogue, because journal entries can only link to stored medications. */
export function storeCatalogueMedications(found: readonly CatalogueMedication[]): Stored<'Medication'>[] {
  const store = ({ id, name, barcode, unit }: CatalogueMedication) => {
    const defaultUnit = unit ? { ...unit, deleted: false } : firstUnit();
    return localDatabase.create('Medication', { id, name, barCodes: barcode, deleted: false, defaultUnit }, 'all');
  };
  return localDatabase.write(() => found.map(store));
}

/** A medication of the user's own that is not stored yet. */
export const newCustomMedication = (name: string): MedicationCustom =>
  new MedicationCustom(name, mapRealmMedicationUnitToMedicationUnit(firstUnit()));

export const createCustomMedication = (name: string): Stored<'MedicationCustom'> =>
  localDatabase.write(() => localDatabase.create('MedicationCustom', newCustomMedication(name)));
