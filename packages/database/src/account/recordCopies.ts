import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { databaseSchema } from '../databaseSchema';
import { localDatabase } from '../localDatabase';
import { copierOf, linkedType } from '../recordClass';
import { type RecordName } from '../recordTypes';

type Values = Record<string, unknown>;

/** Plain copies of records by type. A link holds only the key of its target, or a full copy if the target's type has no key. */
export type RecordCopies = { [Name in RecordName]?: object[] };

const schemas = Object.fromEntries(databaseSchema.map((schema) => [schema.name, schema])) as unknown as Record<RecordName, ObjectSchema>;
const copiers = Object.fromEntries(databaseSchema.map((schema) => [schema.name, copierOf<ObjectSchema>(schema)]));
const ownValues = (type: RecordName, record: object) => copiers[type]?.(record as never) as Values;

/** The name of the type's primary key, or an empty string if it has none. */
export const keyNameOf = (type: RecordName): string => schemas[type].primaryKey ?? '';

/** A plain copy of some of a record's own values. */
export function pickValues(type: RecordName, record: object, names: readonly string[]): Values {
  const values = ownValues(type, record);
  return Object.fromEntries(names.map((name) => [name, values[name]]));
}

const linksOf = (type: RecordName) =>
  Object.entries(schemas[type].properties).flatMap(([name, property]) => {
    const target = linkedType(property) as RecordName | undefined;
    return target ? [{ name, target }] : [];
  });

/** Applies `change` to a link or to each link in a list. An empty link becomes `null`. */
const mapLinked = (linked: unknown, change: (target: Values) => unknown): unknown =>
  Array.isArray(linked) ? linked.flatMap((target) => change(target as Values) ?? []) : linked ? change(linked as Values) : null;

/** Copies the records and everything that they link to, each record once. */
export function copyRecords(records: Iterable<readonly [RecordName, object]>): RecordCopies {
  const copies: RecordCopies = {};
  const known = new Set<object>();
  const copy = (type: RecordName, record: Values): Values => {
    const links = linksOf(type).map(({ name, target }) => {
      const key = schemas[target].primaryKey;
      const link = (linked: Values) => {
        if (!key) {
          return copy(target, linked);
        }
        keep(target, linked);
        return { [key]: linked[key] };
      };
      return [name, mapLinked(record[name], link)] as const;
    });
    return { ...ownValues(type, record), ...Object.fromEntries(links) };
  };
  const keep = (type: RecordName, record: object) => {
    if (!known.has(record)) {
      known.add(record);
      (copies[type] ??= []).push(copy(type, record as Values));
    }
  };
  for (const [type, record] of records) {
    keep(type, record);
  }
  return copies;
}

/**
 * Must be called inside a write transaction. Records that are already stored stay unchanged. A link is omitted when its target is neither
 * stored nor part of `copies`.
 */
export function restoreRecords(copies: RecordCopies): void {
  const add = (type: RecordName, values: Values): object => {
    const links = linksOf(type)
      .filter(({ name }) => name in values)
      .map(({ name, target }) => [name, mapLinked(values[name], (link) => find(target, link))] as const);
    return localDatabase.create(type, { ...values, ...Object.fromEntries(links) }, 'all');
  };
  const stored = (type: RecordName, values: Values) => {
    const key = schemas[type].primaryKey;
    return key ? localDatabase.objectForPrimaryKey(type, values[key] as string | number) : null;
  };
  const find = (type: RecordName, link: Values): object | null => {
    const key = schemas[type].primaryKey;
    const copy = key ? (copies[type] as Values[] | undefined)?.find((values) => values[key] === link[key]) : link;
    return stored(type, link) ?? (copy ? add(type, copy) : null);
  };
  for (const [type, records] of Object.entries(copies) as [RecordName, Values[]][]) {
    records.forEach((values) => stored(type, values) ?? add(type, values));
  }
}
