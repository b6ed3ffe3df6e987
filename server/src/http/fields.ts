import { type Body } from './body';
import { Refusal } from './refusal';

/** Checks the value of a field. Returns the value to store, or `undefined` when it is invalid. */
export type Read = (value: unknown) => unknown;

const SHORT = 500;

export const anyText: Read = (value) => (typeof value === 'string' ? value : undefined);
export const text: Read = (value) => (typeof value === 'string' && value.length <= SHORT ? value : undefined);
export const filled: Read = (value) => text(value) || undefined;
export const flag: Read = (value) => (typeof value === 'boolean' ? value : undefined);
export const number: Read = (value) => (typeof value === 'number' ? value : undefined);
export const wholeNumber: Read = (value) => (Number.isSafeInteger(value) ? value : undefined);

/** A moment, returned as ISO string. The year must have four digits: other years begin with a sign, which no feature expects. */
export const date: Read = (value) => {
  const moment = typeof value === 'string' ? new Date(value) : undefined;
  const iso = moment && !Number.isNaN(moment.getTime()) ? moment.toISOString() : '';
  return /^\d/.test(iso) ? iso : undefined;
};

/** A day of the calendar, such as "2026-03-10". */
export const day: Read = (value) => (date(value) === `${String(value)}T00:00:00.000Z` ? value : undefined);

export const orNull =
  (read: Read): Read =>
  (value) =>
    value === null ? null : read(value);

/** A list is valid only when all of its entries are. */
export const listField =
  (read: Read): Read =>
  (value) => {
    const entries = Array.isArray(value) && value.length <= 5000 ? value.map(read) : undefined;
    return entries?.includes(undefined) ? undefined : entries;
  };

export const record: Read = (value) => (typeof value === 'object' && value !== null && !Array.isArray(value) ? value : undefined);

/** The fields of a record that the server relies on later. Other fields are allowed and stored unchanged. */
export interface Shape {
  required: Readonly<Record<string, Read>>;
  /** These fields may also be missing or null. */
  optional: Readonly<Record<string, Read>>;
}

function read(given: Body, { required, optional }: Shape): { fields: Body; misfits: string[] } {
  const present = Object.entries(optional).filter(([field]) => (given[field] ?? null) !== null);
  const values = [...Object.entries(required), ...present].map(([field, readField]) => [field, readField(given[field])] as const);
  return {
    fields: { ...given, ...Object.fromEntries(values) },
    misfits: values.filter(([, value]) => value === undefined).map(([field]) => field),
  };
}

export const recordField =
  (shape: Shape): Read =>
  (value) => {
    const given = record(value);
    const { fields, misfits } = read((given ?? {}) as Body, shape);
    return given && misfits.length === 0 ? fields : undefined;
  };

/** The body as a record of this shape, ready to be stored. Throws a 400 refusal that names the invalid fields. */
export function parseRecord<T extends object>(body: Body, shape: Shape): T {
  const { fields, misfits } = read(body, shape);
  if (misfits.length > 0) {
    throw new Refusal(400, Object.fromEntries(misfits.map((field) => [field, ['This value does not fit.']])));
  }
  return fields as T;
}
