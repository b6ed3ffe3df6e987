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
  /** The moment that the entry is about. */
  timestamptracking: Date | null = now();
  /** The first save. */
  timestampentry?: Date | null;
  /** The last save. */
  timestampLastModified?: Date | null;
  /** Answers on a scale from 0 to 100, kilograms, or thousandths of a medication's amount. */
  value?: number | null;
  /** Free text, or the name of a medication that isn't in the catalogue. */
  text?: string | null;
  /** The keys of `tagsArray`, joined. */
  tags?: string | null;
  medication?: Medication | null;
  medicationUnit?: MedicationUnit | null;
  mealItems: MealItem[] = [];
  deleted = false;
  needsSync: boolean | null = true;
  /** Not stored. */
  tagsArray: string[] = [];
  /** Not stored: the entry holds data, so it is saved. */
  didTrack = false;

  constructor(public trackingType: string) {}

  getMedicationName(): string | null | undefined {
    if (this.trackingType !== 'medications2') {
      return undefined;
    }
    return this.medication ? this.medication.name : this.text;
  }
}
