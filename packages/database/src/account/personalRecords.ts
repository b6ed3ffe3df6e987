import { localDatabase } from '../localDatabase';
import { type RecordName, type RecordTypes } from '../recordTypes';
import { copyRecords, keyNameOf, pickValues, type RecordCopies, restoreRecords } from './recordCopies';

/** Which records exist only on this device: all (`true`), none (`false`), or those that match a query. */
type OnlyHere = boolean | string;

/** For records that all users share, such as articles: only these properties belong to the user. */
interface PersonalProperties<Name extends RecordName> {
  readonly properties: readonly (keyof RecordTypes[Name] & string)[];
  readonly onlyHere: OnlyHere;
}

/**
 * The record types that are removed when their user leaves the device. Records that exist only on this device are kept until the user
 * returns; the server sends the others again.
 */
export type PersonalRecords = { readonly [Name in RecordName]?: OnlyHere | PersonalProperties<Name> };

export interface WaitingRecords {
  records?: RecordCopies;
  /** The user's properties of shared records, each with the record's key. */
  properties?: RecordCopies;
}

function waitingOf(type: RecordName, onlyHere: OnlyHere): object[] {
  const records = localDatabase.objects(type);
  return typeof onlyHere === 'string' ? records.filtered(onlyHere).slice() : onlyHere ? records.slice() : [];
}

function takeProperties(type: RecordName, { properties, onlyHere }: PersonalProperties<RecordName>) {
  const key = keyNameOf(type);
  const waiting = waitingOf(type, onlyHere).map((record) => pickValues(type, record, [key, ...properties]));
  const defaults = Object.fromEntries(properties.map((name) => [name, undefined]));
  for (const record of localDatabase.objects(type)) {
    localDatabase.create(type, { [key]: Reflect.get(record, key), ...defaults }, 'all');
  }
  return waiting;
}

/** Removes the user's records and returns those that must be kept for them. Must be called inside a write transaction. */
export function takeRecords(personal: PersonalRecords): WaitingRecords {
  const properties: RecordCopies = {};
  const whole: [RecordName, OnlyHere][] = [];
  for (const [type, own] of Object.entries(personal) as [RecordName, OnlyHere | PersonalProperties<RecordName>][]) {
    if (typeof own === 'object') {
      properties[type] = takeProperties(type, own);
    } else {
      whole.push([type, own]);
    }
  }
  const records = copyRecords(whole.flatMap(([type, onlyHere]) => waitingOf(type, onlyHere).map((record) => [type, record] as const)));
  whole.forEach(([type]) => localDatabase.deleteAll(type));
  return { records, properties };
}

/** Stores again what `takeRecords` has returned. Must be called inside a write transaction. */
export function returnRecords({ records = {}, properties = {} }: WaitingRecords): void {
  restoreRecords(records);
  for (const [type, changes] of Object.entries(properties) as [RecordName, Record<string, unknown>[]][]) {
    for (const change of changes) {
      if (localDatabase.objectForPrimaryKey(type, change[keyNameOf(type)] as string | number)) {
        localDatabase.create(type, change, 'all');
      }
    }
  }
}
