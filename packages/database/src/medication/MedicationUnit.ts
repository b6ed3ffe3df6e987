/*
 * Describes the units in which medications are measured, finds their translated names and copies
 * stored units into models. The translation id is derived from the unit's name, so renaming a unit
 * also changes which text it gets.
 */
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { type FormatMessage } from '../messages';
import { copierOf } from '../recordClass';

export class MedicationUnit {
  static readonly schema = {
    name: 'MedicationUnit',
    primaryKey: 'id',
    properties: { id: 'integer?', name: 'text?', siUnit: 'text?', deleted: 'boolean' },
  } as const satisfies ObjectSchema;

  id?: number | null;
  name?: string | null;
  siUnit?: string | null;
  deleted = false;

  /** "Tablet(s)" is translated with the text of "tablet". A unit without such a text shows its name. */
  getLocalizedName(formatMessage: FormatMessage): string {
    const name = this.name ?? '';
    // "Pill (s) " becomes "pill (s) " and then "pill", because the pattern also takes the spaces
    // around the parentheses. "mg" stays as it is.
    const word = name.toLowerCase().replaceAll(/\s*\([^)]*\)\s*/g, '');
    return formatMessage({ id: `addtracking.medicationUnit.${word}`, defaultMessage: name });
  }
}

const copyUnit = copierOf(MedicationUnit.schema);
type UnitValues = Parameters<typeof copyUnit>[0];

export function mapRealmMedicationUnitToMedicationUnit(stored: UnitValues): MedicationUnit;
export function mapRealmMedicationUnitToMedicationUnit(stored: UnitValues | null | undefined): MedicationUnit | undefined;
export function mapRealmMedicationUnitToMedicationUnit(stored: UnitValues | null | undefined): MedicationUnit | undefined {
  // Links to a unit can be empty, so null and undefined give undefined instead of a unit without
  // values.
  return stored ? Object.assign(new MedicationUnit(), copyUnit(stored)) : undefined;
}
