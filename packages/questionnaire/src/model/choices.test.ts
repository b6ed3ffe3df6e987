import { type AnswerValue, type QuestionChoice } from '@kelvo/core/Api';

import { chooseOne, retype, selectionIn, toggle } from './choices';

const [milk, bread, other, none] = ['Milk', 'Bread', 'Other', 'None of these'].map((label, index) => ({ id: index + 1, label })) as [
  QuestionChoice,
  QuestionChoice,
  QuestionChoice,
  QuestionChoice,
];
const question = { other_option: 3, none_of_above_option: 4 };
const typed = (label: string): QuestionChoice => ({ id: null, label });

test.each<[string, QuestionChoice[], AnswerValue]>([
  ['two stay in the order of choosing', [bread, milk], [bread, milk]],
  ['the last one taken back leaves nothing', [milk, milk], null],
  ['"none" drops the others and what was typed', [milk, other, none], [none]],
  ['another choice drops "none"', [none, milk], [milk]],
  ['what was typed comes with "other", and stays last', [other, milk], [other, milk, typed('Kiwi')]],
  ['and goes with it', [other, milk, other], [milk]],
])('of several choices: %s', (_, touches, answer) => {
  const after = touches.reduce<AnswerValue>((before, choice) => toggle(selectionIn(before), choice, question, 'Kiwi'), null);
  expect(after).toEqual(answer);
});

test('a single choice is kept as itself, and with a text as a list', () => {
  expect(chooseOne(milk, question, 'Kiwi')).toEqual(milk);
  expect(chooseOne(other, question, '')).toEqual(other);
  expect(chooseOne(other, question, 'Kiwi')).toEqual([other, typed('Kiwi')]);
});

test.each<[AnswerValue, string, boolean, AnswerValue]>([
  [other, 'Kiwi', true, [other, typed('Kiwi')]],
  [[other, typed('Kiwi')], '', true, other],
  [[milk, other, typed('Kiw')], 'Kiwi', false, [milk, other, typed('Kiwi')]],
  [[milk, other, typed('Mil')], 'Milk', false, [milk, other]],
])('%j with the text "%s" (single: %p) becomes %j', (before, text, isSingle, after) => {
  expect(retype(selectionIn(before), question, text, isSingle)).toEqual(after);
});
