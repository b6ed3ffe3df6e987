/*
 * Tests how taps and typed text change the answer to a choice question. Answers are passed through
 * selectionIn before the next step, as the component does, so the stored forms null, object and
 * list are all read back.
 */
import { type AnswerValue, type QuestionChoice } from '@kelvo/core/Api';

import { chooseOne, retype, selectionIn, toggle } from './choices';

/**
 * The ids run from 1 to 4, so "Other" is 3 and "None of these" is 4, as the options below say.
 */
const [milk, bread, other, none] = ['Milk', 'Bread', 'Other', 'None of these'].map((label, index) => ({ id: index + 1, label })) as [
  QuestionChoice,
  QuestionChoice,
  QuestionChoice,
  QuestionChoice,
];
const question = { other_option: 3, none_of_above_option: 4 };
/**
 * A null id marks an entry as typed by the user.
 */
const typed = (label: string): QuestionChoice => ({ id: null, label });

test.each<[string, QuestionChoice[], AnswerValue]>([
  ['keeps two choices in the order in which they were ticked', [bread, milk], [bread, milk]],
  ['is null when the last choice is unticked', [milk, milk], null],
  ['"none" removes the other choices and the typed text', [milk, other, none], [none]],
  ['another choice removes "none"', [none, milk], [milk]],
  ['"other" adds the typed text, which stays last', [other, milk], [other, milk, typed('Kiwi')]],
  ['unticking "other" removes the typed text', [other, milk, other], [milk]],
])('multiple choice: %s', (_, touches, answer) => {
  // Applies the taps one after the other, starting without an answer. The typed text is 'Kiwi'
  // throughout but enters the answer only while "other" is selected.
  const after = touches.reduce<AnswerValue>((before, choice) => toggle(selectionIn(before), choice, question, 'Kiwi'), null);
  expect(after).toEqual(answer);
});

test('stores a single choice as an object, and together with a typed text as a list', () => {
  expect(chooseOne(milk, question, 'Kiwi')).toEqual(milk);
  expect(chooseOne(other, question, '')).toEqual(other);
  expect(chooseOne(other, question, 'Kiwi')).toEqual([other, typed('Kiwi')]);
});

// In the last case the text equals the label of a ticked choice, so no typed entry is added beside
// it.
test.each<[AnswerValue, string, boolean, AnswerValue]>([
  [other, 'Kiwi', true, [other, typed('Kiwi')]],
  [[other, typed('Kiwi')], '', true, other],
  [[milk, other, typed('Kiw')], 'Kiwi', false, [milk, other, typed('Kiwi')]],
  [[milk, other, typed('Mil')], 'Milk', false, [milk, other]],
])('%j with the text "%s" (single: %p) becomes %j', (before, text, isSingle, after) => {
  expect(retype(selectionIn(before), question, text, isSingle)).toEqual(after);
});
