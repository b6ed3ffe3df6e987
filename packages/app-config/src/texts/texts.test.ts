/*
 * Checks that placeholders are filled by position and that title case keeps double spaces.
 */
import { parameterizedString, toTitleCase } from '.';

// "%s12" means the twelfth value, "l", not the first value followed by "2".
test.each([
  [parameterizedString('Du hast dich um %s2 von %s1 Punkten verbessert!', 75, 12), 'Du hast dich um 12 von 75 Punkten verbessert!'],
  [parameterizedString('%s12 und %s1', ...'abcdefghijkl'), 'l und a'],
  [parameterizedString(undefined, 1), ''],
  [toTitleCase('rOTE  beete'), 'Rote  Beete'],
])('returns "%s"', (text, wanted) => {
  expect(text).toBe(wanted);
});
