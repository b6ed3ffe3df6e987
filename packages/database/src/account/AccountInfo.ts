/*
 * Defines the account record and derives the rest from its schema: the value type, the property
 * names, the starting values and the list of list properties. A new model is filled from these
 * starting values, and the two mappers copy between stored records and models by the same names. A
 * property added to the schema is therefore picked up by the constructor and both mappers without
 * further changes.
 */
import { now } from '@kelvo/platform/clock';
import { uuid1 } from '@kelvo/platform/cryptography';
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { emptyText, yes, zero } from '../properties';
import { classWith, type PlainValues } from '../recordClass';

const schema = {
  name: 'AccountInfo',
  primaryKey: 'realmIdString',
  properties: {
    realmIdString: 'text',
    username: 'text?',
    password: 'text?',
    phoneNumber: 'text?',
    email: emptyText,
    previouslyConfirmedEmail: emptyText,
    unverifiedEmail: emptyText,
    nickname: emptyText,
    sex: 'text?',
    birthdate: 'text?',
    age: 'integer?',
    symptoms: emptyText,
    digestionLifeLimitation: 'integer?',
    nutritionLimitation: 'integer?',
    diagnosis: emptyText,
    diagnosisTime: emptyText,
    diseases: 'list<text>',
    foodSensitivities: emptyText,
    treatment: emptyText,
    medications: 'list<integer?>',
    customMedications: 'list<text?>',
    channels: 'list<text?>',
    groups: 'list<text?>',
    onboardingDoneOnDate: 'date?',
    timestampLastModified: 'date?',
    timezone: emptyText,
    needsSync: yes,
    intercomTokenIosEmail: emptyText,
    previousIntercomTokenIosEmail: emptyText,
    intercomTokenAndroidEmail: emptyText,
    previousIntercomTokenAndroidEmail: emptyText,
    mixpanelToken: emptyText,
    doNotTrack: yes,
    didRestoreiOSAccountAfterAppMigration: yes,
    favouriteRecipesId: 'list<integer>',
    favouriteFoodItems: 'list<integer>',
    /** Newest first. An element is a food's id as text, or the key of a `CustomFoodItem`. */
    foodItemRecentlyUsedIds: 'list<text>',
    lastAcceptedPPVersion: zero,
    acceptedPrivacyVersion: zero,
    acceptedTermsOfUseVersion: zero,
    acceptedPrivacyTimestamp: 'date?',
    acceptedTermsOfUseTimestamp: 'date?',
    acceptedTrackingTimestamp: 'date?',
    country: 'text?',
    allergies: 'list<text?>',
    hasPassword: 'boolean?',
    type: emptyText,
  },
} as const satisfies ObjectSchema;

type AccountValues = PlainValues<typeof schema>;

const propertyNames = Object.keys(schema.properties) as (keyof AccountValues)[];

/**
 * A property written as an object brings its own default, so `needsSync` starts as true. The short
 * text forms have none: `list<text>` gives an empty list, `text?` gives null. Each call builds a
 * new array, so two accounts don't share one.
 */
function emptyValue(name: keyof AccountValues) {
  const property = schema.properties[name];
  if (typeof property === 'object') {
    return property.default;
  }
  return property.startsWith('list') ? [] : null;
}

/** The account as the server last sent it, with the changes that wait for upload. There is one such record. */
export class AccountInfo extends classWith<AccountValues>() {
  static readonly schema = schema;

  constructor() {
    super();
    // Must come before the assignments below, which replace some of these values: the required key
    // would otherwise stay null, and so would `phoneNumber` and `country`.
    Object.assign(this, Object.fromEntries(propertyNames.map((name) => [name, emptyValue(name)])));
    this.realmIdString = uuid1();
    this.phoneNumber = '';
    this.country = '';
    this.timestampLastModified = now();
  }
}

/**
 * `Array.from` turns any iterable list into an independent array, so later changes to the copy
 * don't reach the source. A null or absent list becomes an empty one.
 */
const plainLists = (account: Partial<AccountValues>, names: readonly (keyof AccountValues)[]) =>
  Object.fromEntries(names.map((name) => [name, Array.from((account[name] as Iterable<unknown> | null | undefined) ?? [])]));

const listNames = propertyNames.filter((name) => Array.isArray(emptyValue(name)));

/** A plain copy of the stored record or of a model. */
export function mapAccountInfoToRealmAccountInfo<Account extends Partial<AccountValues>>(account: Account): Account {
  // Properties outside the schema are dropped, and absent ones stay absent, except lists: `{
  // email: 'a' }` gives that email plus an empty array for each list property.
  const copy = Object.fromEntries(propertyNames.filter((name) => name in account).map((name) => [name, account[name]]));
  return { ...copy, ...plainLists(account, listNames) } as Account;
}

export function mapRealmAccountInfoToAccountInfo(stored: Partial<AccountValues>): AccountInfo {
  // What `stored` lacks keeps the new account's starting value, including a fresh key. A null that
  // is present does overwrite it.
  return Object.assign(new AccountInfo(), mapAccountInfoToRealmAccountInfo(stored));
}

const diseaseCodes = ['IBS', 'IBD:CD', 'IBD:UC', 'HB:G', 'HB:FD', 'HB:R'];

/** Codes that this version doesn't know count as irritable bowel. */
export function formatDiseases(diseases: readonly string[] | null | undefined): string[] | undefined {
  // Order and length are kept and duplicates are not merged: two unknown codes give `IBS` twice.
  // Null and undefined both give undefined.
  return diseases?.map((code) => (diseaseCodes.includes(code) ? code : 'IBS'));
}
