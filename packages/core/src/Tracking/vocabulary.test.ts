/*
 * Checks the tracking vocabulary for gaps: tags against the English and German texts, sliders
 * against the scales they store, and tag keys for clashes within a type. Several checks collect
 * the offending entries and compare them with an expected list, so a failure shows which entries
 * are off.
 */
import { getTrackingTypeEnumValues } from '@kelvo/database';
import { germanMessages, loadEnglishMessages, type Messages } from '@kelvo/translations';

import { TrackingSliderTextArray, TrackingTags } from '.';

const { trackingTextArrayFromTrackingType, trackingQuestionString } = TrackingSliderTextArray;
const types = getTrackingTypeEnumValues();

test('every tag has a text in both languages, and its key is the English text', async () => {
  const english: Messages = await loadEnglishMessages();
  const german: Messages = germanMessages;
  const unlike = TrackingTags.getAllTags().filter(
    ({ intlMessageDescriptor: { id }, backendKey }) => english[id] !== backendKey || !german[id],
  );
  expect(unlike).toEqual([]);
});

test('every slider has as many positions as the scale of its stored values', () => {
  const positions = types.map((type) => [type, trackingTextArrayFromTrackingType(type).length]);
  const others = positions.filter(([, length]) => length !== 5 && length !== 0);
  expect(Object.fromEntries(others)).toEqual({ periodCycle: 4, workout: 3, stool: 8 });
  // Looked up in a plain object, this name would find the member inherited from
  // `Object.prototype`. An unknown type must give an empty list instead.
  expect(trackingTextArrayFromTrackingType('constructor')).toEqual([]);
  expect(() => trackingQuestionString('weight')).toThrow('TrackingType not found');
});

test('tag keys are unique within their type, and none contains the separator of joined keys', () => {
  // Has to be adjusted whenever tags are added or removed.
  expect(TrackingTags.getAllTags()).toHaveLength(183);
  for (const type of types) {
    const keys = TrackingTags.trackingTagsFrom(type).map((tag) => tag.getBackendKey());
    expect(new Set(keys).size).toBe(keys.length);
    expect(keys.filter((key) => key.includes('|'))).toEqual([]);
  }
});
