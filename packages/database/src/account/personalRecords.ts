import { localDatabase } from '../localDatabase';
import { type RecordName, type RecordTypes } from '../recordTypes';
import { copyRecords, keyNameOf, pickValues, type RecordCopies, restoreRecords } from './recordCopies';

/** Which records only this device knows: all, none, or those that a query finds. */
type OnlyHere = boolean | string;

/** Of records that are there for everybody, only these properties are the user's. */
interface PersonalProperties<Name extends RecordName> {
  readonly properties: readonly (keyof RecordTypes[Name] & string)[];
  readonly onlyHere: OnlyHere;
}

/**
 * The types of records that leave with their user. What only this device knows waits here until he is back; the rest he gets
 * from the server again.
 */
export type PersonalRecords = { readonly [Name in RecordName]?: OnlyHere | PersonalProperties<Name> };

export interface WaitingRecords {
  records?: RecordCopies;
  /** The user's values of records that stay, beside their keys. */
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

/** Inside a write: takes a user's records out of the database, and answers with those that have to wait for him. */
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

/** Inside a write. */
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
