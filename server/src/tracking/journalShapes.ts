import { trackingKinds } from '@kelvo/database/kinds';

import { anyText, date, filled, flag, listField, number, type Read, recordField, type Shape, wholeNumber } from '../http/fields';
import { type Entry } from './journal';

/** The app's keys are used as file names and as keys of plain objects, so names such as "constructor" are refused, too. */
export const isKey = (key: unknown): key is string => typeof key === 'string' && /^[0-9A-Za-z][\w-]{0,63}$/.test(key) && !(key in {});
const key: Read = (value) => (isKey(value) ? value : undefined);

const withId = { id: wholeNumber };
const unit = { required: {}, optional: { ...withId, name: anyText, siUnit: anyText, deleted: flag } };
const medication = {
  required: {},
  optional: {
    ...withId,
    name: anyText,
    activeComponents: anyText,
    barCodes: anyText,
    source: anyText,
    defaultUnit: recordField(unit),
    deleted: flag,
  },
};

const foods = listField(recordField({ required: {}, optional: withId }));

export const mealShape: Shape = {
  required: { realmIdString: key },
  optional: {
    name: anyText,
    orderingNumber: wholeNumber,
    foodItems: foods,
    foodItemSchemas: foods,
    customFoodItems: listField(recordField({ required: { realmIdString: filled, name: anyText }, optional: {} })),
    recipe: recordField({ required: {}, optional: withId }),
    isFavourite: flag,
    timestampLastModified: date,
    imagePath: anyText,
    deleted: flag,
  },
};

export const entryShape: Shape = {
  required: { realmIdString: key, trackingType: filled, timestamptracking: date, timestampLastModified: date },
  optional: {
    timestampentry: date,
    value: number,
    text: anyText,
    tags: anyText,
    medication: recordField(medication),
    medicationUnit: recordField(unit),
    mealItems: listField(recordField(mealShape)),
    deleted: flag,
  },
};

const SCALE_END = 100;
/** Doses are stored in thousandths, and penicillin is measured in millions of units. */
const MOST = 1e12;
const answered = new Set(Object.entries(trackingKinds).flatMap(([type, { answers }]) => (answers ? type : [])));

/**
 * Removes an impossible number, which would distort every report. The rest of the entry is kept: if the server refused it, the device
 * would send the same entry again forever.
 */
export const removeImpossibleValue = <T extends Pick<Entry, 'trackingType' | 'value'>>(entry: T): T =>
  Math.abs(entry.value ?? 0) <= (answered.has(entry.trackingType) ? SCALE_END : MOST) ? entry : { ...entry, value: null };
