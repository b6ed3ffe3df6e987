import { type Body } from '../http/body';
import { type Metadata } from './accountTypes';

type Read = (value: unknown) => unknown;

/** Each gives the value to store, or undefined when the value does not fit. */
const text: Read = (value) => (typeof value === 'string' && value.length <= 500 ? value : undefined);
const filled: Read = (value) => text(value) || undefined;
const flag: Read = (value) => (typeof value === 'boolean' ? value : undefined);
const wholeNumber: Read = (value) => (Number.isSafeInteger(value) ? value : undefined);
const date: Read = (value) => {
  const moment = typeof value === 'string' ? new Date(value) : undefined;
  return moment && !Number.isNaN(moment.getTime()) ? moment.toISOString() : undefined;
};
const record: Read = (value) => (typeof value === 'object' && value !== null && !Array.isArray(value) ? value : undefined);
const orNull =
  (read: Read): Read =>
  (value) =>
    value === null ? null : read(value);
const listOf =
  (read: Read): Read =>
  (value) =>
    Array.isArray(value) && value.length <= 5000 ? value.filter((entry) => read(entry) !== undefined) : undefined;

const DISEASES = ['IBS', 'IBD:CD', 'IBD:UC', 'HB:G', 'HB:FD', 'HB:R'];
const diseases: Read = (value) => {
  const known = Array.isArray(value) ? value.filter((code) => DISEASES.includes(code)) : [];
  return known.length > 0 ? known : undefined;
};

/** What the app may change. Everything else in the record (address, groups, type …) has a way of its own. */
const FIELDS: Record<string, Read> = {
  nickname: filled,
  diseases,
  sex: orNull(text),
  birthdate: orNull(text),
  country: filled,
  timezone: filled,
  doNotTrack: flag,
  secureStorageV2MigrationCompleted: flag,
  channels: listOf(text),
  allergies: listOf(text),
  customMedications: listOf(text),
  medications: listOf(wholeNumber),
  favouriteFoodItems: listOf(wholeNumber),
  favouriteRecipesId: listOf(wholeNumber),
  doctor: orNull(record),
  onboardingState: record,
  onboardingDoneOnDate: orNull(date),
  acceptedPrivacyVersion: wholeNumber,
  acceptedPrivacyTimestamp: orNull(date),
  acceptedTermsOfUseVersion: wholeNumber,
  acceptedTermsOfUseTimestamp: orNull(date),
  acceptedTrackingTimestamp: orNull(date),
  acceptedEpaExportTimestamp: orNull(date),
  acceptedPeriodicEpaExportTimestamp: orNull(date),
  timestampLastModified: date,
};

/** The fields of a request that may be written into the account's record; the app also sends others back. */
export function writableFields(body: Body): Partial<Metadata> {
  const changes = Object.entries(FIELDS).map(([field, read]) => [field, read(body[field])] as const);
  return Object.fromEntries(changes.filter(([, value]) => value !== undefined));
}
