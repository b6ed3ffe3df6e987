import { now } from '@kelvo/platform/clock';
import { uuid1 } from '@kelvo/platform/cryptography';
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { type Medication } from '../medication/Medication';
import { type MedicationUnit } from '../medication/MedicationUnit';
import { type MealItem } from './MealItem';

/** An entry of the journal: one value of one type. */
export class TrackingData {
  static readonly schema = {
    name: 'TrackingData',
    primaryKey: 'realmIdString',
    properties: {
      realmIdString: 'text',
      trackingType: 'text',
      text: 'text?',
      value: 'double?',
      mealItems: 'list<MealItem>',
      medication: 'link<Medication>',
      medicationUnit: 'link<MedicationUnit>',
      tags: 'text?',
      timestamptracking: 'date?',
      timestampLastModified: 'date?',
      timestampentry: 'date?',
      needsSync: 'boolean?',
      deleted: 'boolean',
    },
  } as const satisfies ObjectSchema;

  realmIdString = uuid1();
  /** The date and time that the entry describes. */
  timestamptracking: Date | null = now();
  /** When the entry was first saved. */
  timestampentry?: Date | null;
  /** When the entry was last saved. */
  timestampLastModified?: Date | null;
  /** Depends on the type: an answer from 0 to 100, a weight in kilograms, or the amount of a medication times 1000. */
  value?: number | null;
  /** Free text, or the name of a medication that isn't in the catalogue. */
  text?: string | null;
  /** The keys in `tagsArray`, joined by "|". */
  tags?: string | null;
  medication?: Medication | null;
  medicationUnit?: MedicationUnit | null;
  mealItems: MealItem[] = [];
  deleted = false;
  needsSync: boolean | null = true;
  /** Not stored: the keys of the entry's tags. */
  tagsArray: string[] = [];
  /** Not stored: whether the entry holds data and must be saved. */
  didTrack = false;

  constructor(public trackingType: string) {}

  getMedicationName(): string | null | undefined {
    if (this.trackingType !== 'medications2') {
      return undefined;
    }
    return this.medication ? this.medication.name : this.text;
  }
}
