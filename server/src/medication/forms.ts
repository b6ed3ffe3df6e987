import { type Unit, units } from './units';

export interface Form {
  /** Follows the pack size in the name of the medication, as in "28 Filmtabletten". */
  text: string;
  /** The unit in which users count the medication; null for what is rubbed in, sprayed or inhaled. */
  unit: Unit | null;
}

export const forms: Readonly<Record<string, Form>> = {
  tablets: { text: 'Tabletten', unit: units.tablet },
  film: { text: 'Filmtabletten', unit: units.tablet },
  resistant: { text: 'magensaftresistente Tabletten', unit: units.tablet },
  retard: { text: 'Retardtabletten', unit: units.tablet },
  chewable: { text: 'Kautabletten', unit: units.tablet },
  melting: { text: 'Schmelztabletten', unit: units.tablet },
  effervescent: { text: 'Brausetabletten', unit: units.tablet },
  coated: { text: 'überzogene Tabletten', unit: units.tablet },
  capsules: { text: 'Hartkapseln', unit: units.capsule },
  resistantCapsules: { text: 'magensaftresistente Hartkapseln', unit: units.capsule },
  softgels: { text: 'Weichkapseln', unit: units.softgel },
  drops: { text: 'ml Tropfen', unit: units.drop },
  syrup: { text: 'ml Saft', unit: units.ml },
  suspension: { text: 'ml Suspension', unit: units.ml },
  sachets: { text: 'Beutel Pulver', unit: units.pc },
  granules: { text: 'Beutel Granulat', unit: units.pc },
  suppositories: { text: 'Zäpfchen', unit: units.pc },
  enemas: { text: 'Klistiere', unit: units.pc },
  foam: { text: 'Sprühstöße Rektalschaum', unit: units.pc },
  syringes: { text: 'Fertigspritzen', unit: units.pc },
  pens: { text: 'Fertigpens', unit: units.pc },
  vials: { text: 'Durchstechflaschen', unit: units.pc },
  patches: { text: 'Pflaster', unit: units.pc },
  teaBags: { text: 'Filterbeutel', unit: units.pc },
  powder: { text: 'g Pulver', unit: units.scoop },
  cream: { text: 'g Creme', unit: null },
  ointment: { text: 'g Salbe', unit: null },
  gel: { text: 'g Gel', unit: null },
  noseSpray: { text: 'ml Nasenspray', unit: null },
  inhaler: { text: 'Sprühstöße Dosieraerosol', unit: null },
};
