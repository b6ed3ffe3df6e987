/*
 * Checks that the tables of types, categories, labels and icons fit together. The first test walks
 * through all categories, so a new type is covered without a change here.
 */
import { labelFromTrackingCategoryType, labelFromTrackingType } from './trackingLabels';
import { trackingIconFrom } from './trackingIcons';
import { getTrackingTypeEnumValues, TrackingCategory, trackingCategoryTypeFrom, trackingTypesFrom } from './trackingTypes';

test('each type belongs to one category and has a label and an icon', () => {
  const types = Object.values(TrackingCategory).flatMap(trackingTypesFrom);
  // Sorting ignores the order but not duplicates: a type listed under two categories, or under
  // none, makes the lists differ.
  expect(types.toSorted()).toEqual(getTrackingTypeEnumValues().toSorted());
  for (const type of types) {
    expect(trackingTypesFrom(trackingCategoryTypeFrom(type))).toContain(type);
    expect([labelFromTrackingType(type), trackingIconFrom(type)]).not.toContain(undefined);
  }
});

test('does not accept unknown names, including those of properties that every object has', () => {
  // A plain object lookup would find `constructor` on the prototype and return a function instead
  // of failing.
  expect(() => trackingCategoryTypeFrom('constructor')).toThrow('Wrong tracking type specified');
  expect(() => trackingTypesFrom('toString')).toThrow('Wrong tracking category type specified');
  expect([labelFromTrackingType('valueOf'), labelFromTrackingCategoryType('x'), trackingIconFrom('valueOf')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test('mood and stool have a picture for each answer', () => {
  // Without a value, stool falls back to `poop0`.
  expect([trackingIconFrom('mood', 1), trackingIconFrom('mood', 6), trackingIconFrom('stool', 8), trackingIconFrom('stool')]).toEqual([
    'iCNMoodVeryGood',
    'iCNMoodEmpty',
    'poop8',
    'poop0',
  ]);
});
