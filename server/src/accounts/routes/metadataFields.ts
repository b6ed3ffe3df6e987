import { type Body } from '../../http/body';
import { date, filled, flag, listField, orNull, type Read, record, recordField, text, wholeNumber } from '../../http/fields';
import { type Metadata } from '../accountTypes';

const DISEASES = ['IBS', 'IBD:CD', 'IBD:UC', 'HB:G', 'HB:FD', 'HB:R'];
const diseases: Read = (value) => {
  const known = Array.isArray(value) ? [...new Set(value)].filter((code) => DISEASES.includes(code)) : [];
  return known.length > 0 ? known : undefined;
};

/** The fields that the app may change here, with their checks. All others (email address, groups, type …) can't be changed this way. */
const FIELDS: Record<string, Read> = {
  nickname: filled,
  diseases,
  sex: orNull(text),
  birthdate: orNull(text),
  country: filled,
  timezone: filled,
  doNotTrack: flag,
  secureStorageV2MigrationCompleted: flag,
  channels: listField(text),
  customMedications: listField(text),
  medications: listField(wholeNumber),
  favouriteFoodItems: listField(wholeNumber),
  favouriteRecipesId: listField(wholeNumber),
  doctor: orNull(record),
  onboardingState: recordField({ required: {}, optional: { screen: text } }),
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

/** The valid fields of a request that may be written into the account's record. The rest is ignored: the app also sends other fields. */
export function writableFields(body: Body): Partial<Metadata> {
  const changes = Object.entries(FIELDS).map(([field, read]) => [field, read(body[field])] as const);
  return Object.fromEntries(changes.filter(([, value]) => value !== undefined));
}
