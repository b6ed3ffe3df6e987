/*
 * Defines the catalogue's medications and the user's own, and turns stored records of both kinds
 * into models. The two kinds are told apart by the numeric `id`, which is -1 in each custom
 * medication, because a stored record is not relied on to have the models' methods. The mappers
 * create a new model, copy the schema's properties onto it and map the linked unit separately.
 */
import { uuid1 } from '@kelvo/platform/cryptography';
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { copierOf } from '../recordClass';
import { type Stored } from '../recordTypes';
import { mapRealmMedicationUnitToMedicationUnit, type MedicationUnit } from './MedicationUnit';

export abstract class MedicationSuperClass {
  deleted = false;
  name?: string | null;
  activeComponents?: string | null;
  source?: string | null;
  barCodes?: string | null;
  defaultUnit?: MedicationUnit | null;
}

const sharedProperties = {
  name: 'text?',
  activeComponents: 'text?',
  source: 'text?',
  barCodes: 'text?',
  defaultUnit: 'link<MedicationUnit>',
  deleted: 'boolean',
} as const;

/** A medication of the server's catalogue. */
export class Medication extends MedicationSuperClass {
  static readonly schema = {
    name: 'Medication',
    primaryKey: 'id',
    properties: { id: 'integer?', ...sharedProperties },
  } as const satisfies ObjectSchema;

  id?: number | null;

  isMedicationCustom(): boolean {
    return false;
  }

  getId(): number | null | undefined {
    return this.id;
  }
}

/**
 * Marks a medication as custom and is shared by all of them, so it identifies none. A catalogue
 * medication must never have this id.
 */
const customId = -1;

/** A medication that the user named because the catalogue doesn't hold it. */
export class MedicationCustom extends MedicationSuperClass {
  static readonly schema = {
    name: 'MedicationCustom',
    primaryKey: 'realmIdString',
    properties: { realmIdString: 'text?', id: 'integer?', ...sharedProperties },
  } as const satisfies ObjectSchema;

  /**
   * Each new object gets its own key. When a stored record is mapped, its key replaces this one.
   */
  realmIdString = uuid1();
  id = customId;

  constructor(name: string, defaultUnit?: MedicationUnit | null) {
    super();
    this.name = name;
    this.defaultUnit = defaultUnit;
    this.source = 'user';
  }

  isMedicationCustom(): boolean {
    return true;
  }

  getId(): string {
    return this.realmIdString;
  }
}

const copyMedication = copierOf(Medication.schema);
const copyCustom = copierOf(MedicationCustom.schema);

type StoredMedication = Stored<'Medication'> | Stored<'MedicationCustom'>;

export function mapRealmMedicationToMedication(stored: Stored<'Medication'>): Medication;
export function mapRealmMedicationToMedication(stored: Stored<'Medication'> | null | undefined): Medication | undefined;
/**
 * Null and undefined both give undefined; the overloads spare callers with a certain record that
 * check.
 */
export function mapRealmMedicationToMedication(stored: Stored<'Medication'> | null | undefined): Medication | undefined {
  if (!stored) {
    return undefined;
  }
  const defaultUnit = mapRealmMedicationUnitToMedicationUnit(stored.defaultUnit);
  // `defaultUnit` comes last so that the mapped unit wins over whatever the copy holds for that
  // link.
  return Object.assign(new Medication(), copyMedication(stored), { defaultUnit });
}

/** Accepts stored records and models, for medications of the catalogue as well as custom ones. */
export function mapRealmMedicationSuperClassToMedicationSuperClass(medication: StoredMedication | MedicationCustom | Medication) {
  // A missing id also counts as catalogue, because only -1 means custom.
  if (medication.id !== customId) {
    return mapRealmMedicationToMedication(medication as Stored<'Medication'>);
  }
  const own = medication as MedicationCustom;
  // The copy is assigned after construction, so the stored key and source replace the new uuid and
  // 'user'. In the other order, every mapping would give the medication a new identity.
  return Object.assign(new MedicationCustom(own.name ?? '', mapRealmMedicationUnitToMedicationUnit(own.defaultUnit)), copyCustom(own));
}

/** An id that is unique in lists of both catalogue and custom medications. */
export function getIdFromRealmMedicationSuperClass(medication: StoredMedication | MedicationCustom | Medication): string {
  // A catalogue id of 17 becomes '17', while a custom medication gives its key, since -1 would be
  // the same for all of them.
  return medication.id === customId ? (medication as MedicationCustom).realmIdString : String(medication.id);
}
