/*
 * Checks how answers steer a questionnaire: single comparisons first, then combined rules and
 * their outcomes, and last what rests on them, such as merging two devices' answers and finding
 * the place to resume. The later tests share `questionnaire`, `blocks` and `smoked`, so a change
 * to one of these constants shifts several expectations at once. Tests that need other questions
 * build a local questionnaire, which in some of them hides the shared one.
 */
import { type AnswerValue, type QuestionExpression, type QuestionType } from '@kelvo/core/Api';

import { QuestionnaireScreenNames as Names } from '../flow/screenNames';
import { anAnswer, aQuestionnaire, compared, goTo, note, questionOf } from '../testing/questionnaire';
import { calculateQuestionnaireBlockAnswerState } from './blockAnswerState';
import { changedAnswers } from './changedAnswers';
import { mergeAnswers } from './mergeAnswers';
import { getExpressionOutcome, isExpressionCorrect } from './expressions';
import { isAnswerValid } from './isAnswerValid';
import { buildPreviousNavigationCache, getBlockQuestions, getNextQuestionSlug } from './path';
import { resumedRoutes } from './resumedRoutes';

/**
 * The ids are numbers while the rules name them as texts: "2" matches `no` because the id is
 * turned into text first. Both constants must stand above the table, whose rows are evaluated
 * while the module loads.
 */
const yes = { id: 1, label: 'Yes' };
const no = { id: 2, label: 'No' };

// "12" and "12.0" differ because `==` compares texts, yet "12" < "12.5" holds because `<` parses
// both. The number 7 does not equal the text "7". A skipped text becomes undefined, which differs
// from "abc" but gives NaN for `<`. "soon" becomes an invalid date, whose NaN differs from
// everything. With several choices one match is enough, so ids 1 and 3 satisfy both `== 3` and `!=
// 3`.
test.each<[`${QuestionType}`, AnswerValue, string, QuestionExpression['value'], boolean]>([
  ['integer', '10', '>', '7', true],
  ['integer', '12', '==', '12.0', false],
  ['integer', '12', '<', '12.5', true],
  ['integer', '7', '==', 7, false],
  ['text', 'abc', '>', '1', false],
  ['text', null, '!=', 'abc', true],
  ['text', null, '<', '1', false],
  ['text', 'abc', '!=', null, false],
  ['date', '2024-03-01', '==', '2024-03-01T00:00:00Z', true],
  ['date', '2024-03-01', '>', '2024-02-28', true],
  ['date', 'soon', '!=', '2024-02-28', true],
  ['single_choice', no, '==', '2', true],
  ['single_choice', [no, { id: null, label: 'at night' }], '==', '2', true],
  ['multiple_choice', [yes, { id: 3, label: 'Maybe' }], '==', '3', true],
  ['multiple_choice', [yes, { id: 3, label: 'Maybe' }], '!=', '3', true],
  ['multiple_choice', null, '!=', '3', false],
  ['info', 'confirmed', '==', 'confirmed', false],
])('compares an answer of type %s: %j %s %j is %s', (type, value, operator, literal, holds) => {
  const questionnaire = aQuestionnaire({ asked: { type, block: 1 } });
  const rule = compared('asked', operator, literal);
  expect(isExpressionCorrect(rule, questionnaire, [anAnswer('asked', value)], [])).toBe(holds);
  // A missing answer is not the same as a skipped one: without an entry for the question even `!=`
  // is false, whereas a text answer of null satisfies it.
  expect(isExpressionCorrect(rule, questionnaire, [], [])).toBe(false);
});

test('combines rules, and can restrict them to groups of users', () => {
  const questionnaire = aQuestionnaire({ asked: { type: 'integer', block: 1 } });
  const user: QuestionExpression = { type: 'user', group: 'pilot' };
  const few = compared('asked', '<', '3');
  // The answer "2" makes `few` true throughout, so the results vary with the group, the operator
  // and the parts.
  const holds = (rule: QuestionExpression, groups: string[] = []) =>
    isExpressionCorrect(rule, questionnaire, [anAnswer('asked', '2')], groups);
  expect(holds({ type: 'boolean', operator: 'AND', parts: [few, user] })).toBe(false);
  expect(holds({ type: 'boolean', operator: 'AND', parts: [few, user] }, ['pilot'])).toBe(true);
  expect(holds({ type: 'boolean', operator: 'OR', parts: [user, few] })).toBe(true);
  // Needs its own check in the code, since `every` on an empty list would return true.
  expect(holds({ type: 'boolean', operator: 'AND', parts: [] })).toBe(false);
  // `few` holds here, so false can come only from the unknown operator.
  expect(holds({ type: 'boolean', operator: 'XOR', parts: [few] })).toBe(false);
});

test('returns a disclaimer only if it comes before any jump', () => {
  // Passes no answers and no groups, so the rules given here must hold without either. The result
  // is reduced to the jump's target and the disclaimer's text.
  const outcomeOf = (...expressions: QuestionExpression[]) => {
    const questionnaire = aQuestionnaire({ asked: { type: 'info', block: 1, expressions } });
    const { questionOutcome, disclaimerOutcome } = getExpressionOutcome(questionOf(questionnaire, 'asked'), questionnaire, [], []);
    return [questionOutcome?.question, disclaimerOutcome?.text];
  };
  expect(outcomeOf(note('See a doctor'), goTo('far'), goTo('farther'))).toEqual(['far', 'See a doctor']);
  // The disclaimer's rule holds here too, but the first matching outcome is the jump.
  expect(outcomeOf(goTo('far'), note('See a doctor'))).toEqual(['far', undefined]);
  expect(outcomeOf(note('See a doctor'), note('Soon'))).toEqual([undefined, 'See a doctor']);
});

/** Only smokers are asked for `packs`. */
const questionnaire = aQuestionnaire({
  smoker: { type: 'single_choice', block: 1, required: true, expressions: [goTo('pain', compared('smoker', '==', '2'))] },
  packs: { type: 'integer', block: 1, required: true },
  pain: { type: 'scale', block: 2, required: true },
  sleep: { type: 'scale', block: 2, required: true },
  note: { type: 'text', block: 3 },
});
const blocks = [1, 2, 3].map((id) => ({ id, name: '', section_name: '', explanation: '', order: id, time_estimate: 1 }));
/**
 * Follows the path of a smoker: id 1 does not trigger the jump to `pain`, so `packs` is asked.
 * `note` is left unanswered.
 */
const smoked = [anAnswer('smoker', yes), anAnswer('packs', '2'), anAnswer('pain', '5'), anAnswer('sleep', '3')];

describe('a changed answer', () => {
  const change = (slug: string, value: AnswerValue) =>
    changedAnswers(questionOf(questionnaire, slug), value, { questionnaire, answers: smoked, groups: [] });

  test('drops later answers only if it leads to a different next question', () => {
    // `no` triggers the jump to `pain`, so the next question is no longer `packs`. Even `pain` and
    // `sleep` are dropped, although the new path still leads to them.
    expect(change('smoker', no).map(({ question }) => question)).toEqual(['smoker']);
    // `packs` leads to `pain` whatever its value, so the later answers stay. The changed answer
    // moves to the end.
    expect(change('packs', '3').map(({ question, value }) => [question, value])).toEqual([
      ['smoker', yes],
      ['pain', '5'],
      ['sleep', '3'],
      ['packs', '3'],
    ]);
    expect(change('note', null).map(({ question }) => question)).toEqual(['smoker', 'packs', 'pain', 'sleep', 'note']);
  });

  test('returns the same array when the value is unchanged', () => {
    // The copy is a different object with equal content, so the value must be compared by content.
    // `toBe` then demands the very same array.
    expect(change('smoker', { ...yes })).toBe(smoked);
  });
});

describe('answers of two devices', () => {
  // Id 0 is the choice "none of the above", which cannot stand beside other choices after a merge.
  const allergies = aQuestionnaire({
    foods: { type: 'multiple_choice', block: 1, none_of_above_option: 0 },
    pain: { type: 'scale', block: 1 },
    sleep: { type: 'scale', block: 1 },
  });
  const foods = (...ids: number[]) => anAnswer('foods', ids.length > 0 ? ids.map((id) => ({ id, label: String(id) })) : null);

  test('are merged, so that each device keeps the answers that the other has not changed', () => {
    const [pain, sleep] = [anAnswer('pain', '5'), anAnswer('sleep', '3')];
    // `pain` is the same object as in `known`, which is how the merge recognises an untouched
    // answer and takes the server's "7". `sleep` is a new object, so its "4" wins.
    const own = [pain, anAnswer('sleep', '4')];
    const latest = [foods(1), anAnswer('pain', '7'), { ...sleep }];
    expect(mergeAnswers(allergies, { latest, known: [pain, sleep], own })).toEqual([
      foods(1),
      anAnswer('pain', '7'),
      anAnswer('sleep', '4'),
    ]);
    // `sleep` is known but gone from `own`, so it was removed here and stays removed, although the
    // server still has it.
    expect(mergeAnswers(allergies, { latest, known: [pain, sleep], own: [pain] })).toEqual([foods(1), anAnswer('pain', '7')]);
  });

  // In the first row 3 was ticked here and 2 elsewhere, so both join 1. In the sixth, 2 was sent
  // in a failed save and then cleared here: it is removed from the server's 2 and 3, and 1 is
  // added after the remaining 3.
  test.each([
    { known: [1], latest: [1, 2], own: [1, 3], joined: [1, 2, 3] },
    { known: [1, 2], latest: [1, 2, 3], own: [2], joined: [2, 3] },
    { known: [], latest: [2], own: [0], joined: [0] },
    { known: [0], latest: [2], own: [1], joined: [2, 1] },
    { known: [1], unheard: [2], latest: [2], own: [1], joined: [1] },
    { known: [1], unheard: [2], latest: [2, 3], own: [1], joined: [3, 1] },
    { known: [1], unheard: [2], latest: [1, 3], own: [2], joined: [3, 2] },
    { known: [0], unheard: [0], latest: [3], own: [0], joined: [3] },
  ])('are merged choice by choice: known $known, sent in a failed save $unheard, on the server $latest, here $own', (row) => {
    const { known, unheard, latest, own, joined } = row;
    // Each call of `foods` creates a new object, so no row counts as untouched by identity, and
    // the choices themselves get compared.
    const versions = { latest: [foods(...latest)], known: [foods(...known)], own: [foods(...own)] };
    expect(mergeAnswers(allergies, versions, unheard && [foods(...unheard)])).toEqual([foods(...joined)]);
  });
});

// The third column is the expected result. A blank is not empty but fails as a whole number, while
// an optional "" passes because it counts as 0, which lies within 0 to 14.
test.each<[`${QuestionType}`, AnswerValue, boolean, required: boolean]>([
  ['multiple_choice', null, false, true],
  ['multiple_choice', [], false, true],
  ['multiple_choice', [yes], true, true],
  ['text', '', false, true],
  ['text', null, true, false],
  ['integer', '15', false, true],
  ['integer', '0', true, true],
  ['integer', '0,5', false, true],
  ['integer', '1.5', false, true],
  ['integer', '1-2', false, false],
  ['integer', ' ', false, true],
  ['integer', '', true, false],
])('an answer of type %s, %j, is valid: %s', (type, value, isOpen, required) => {
  const asked = questionOf(aQuestionnaire({ asked: { type, block: 1, required, minimum: 0, maximum: 14 } }), 'asked');
  expect(isAnswerValid(asked, value)).toBe(isOpen);
});

test('resumes at the first unanswered question on the user’s path', () => {
  const resume = (...answers: ReturnType<typeof anAnswer>[]) => getNextQuestionSlug(questionnaire, { answers }, []);
  expect(resume()).toEqual({ next: 'smoker', previous: null });
  expect(resume(anAnswer('smoker', yes))).toEqual({ next: 'packs', previous: 'smoker' });
  expect(resume(anAnswer('smoker', no))).toEqual({ next: 'pain', previous: 'smoker' });
  // A null answer to a required question does not count as done, so the user is asked again.
  expect(resume(anAnswer('smoker', yes), anAnswer('packs', null))).toEqual({ next: 'packs', previous: 'smoker' });
  // `note` is optional, so null counts as skipped and the questionnaire is complete.
  expect(resume(...smoked, anAnswer('note', null))).toEqual({ next: null, previous: 'note' });
});

test('lets a user who resumes within a section go back through the earlier sections', () => {
  const routes = resumedRoutes(questionnaire, blocks, { next: 'sleep', previous: 'pain' });
  // The earlier section opens at its last question, `packs`, so that going back arrives where the
  // user would have left it. The current section's intro leads to its first question, `pain`,
  // though the user resumes at `sleep`.
  expect(routes.map(({ name, params }) => [name, params])).toEqual([
    [Names.SectionIntro, { nextQuestionSlug: 'smoker', previousQuestionSlug: null }],
    [Names.Questions, { startQuestionSlug: 'packs' }],
    [Names.SectionOutro, { nextQuestionSlug: 'pain', previousQuestionSlug: 'packs' }],
    [Names.SectionIntro, { nextQuestionSlug: 'pain', previousQuestionSlug: 'pain' }],
    [Names.Questions, { startQuestionSlug: 'sleep' }],
  ]);
  // Screen names repeat from section to section, so the keys stay distinct only through the
  // appended index.
  expect(new Set(routes.map(({ key }) => key)).size).toBe(routes.length);
});

test('counts a block as answered when its required questions are answered or were skipped by a rule', () => {
  const stateOf = (blockId: number, ...answers: ReturnType<typeof anAnswer>[]) =>
    calculateQuestionnaireBlockAnswerState({
      questionnaire,
      submission: { answers },
      blockId,
      blocks,
      previousNavigationCache: buildPreviousNavigationCache(questionnaire),
    });
  expect(stateOf(2)).toBe('not-answered');
  expect(stateOf(2, anAnswer('pain', '5'))).toBe('partially-answered');
  expect(stateOf(2, anAnswer('pain', '5'), anAnswer('sleep', '3'))).toBe('fully-answered');
  // `packs` is required but has no answer: the jump from `smoker` to `pain` passes over it.
  expect(stateOf(1, anAnswer('smoker', no))).toBe('fully-answered');
  expect(stateOf(3, anAnswer('note', 'fine'))).toBe('not-answered'); // the block has no required questions
});

test('ends a circular questionnaire before a question would repeat', () => {
  const circle = aQuestionnaire({ one: { type: 'info', block: 1 }, two: { type: 'info', block: 1, next: 'one' } });
  const answers = [anAnswer('one', 'confirmed'), anAnswer('two', 'confirmed')];
  expect(getBlockQuestions(circle, 1)).toEqual(['one', 'two']);
  // After `two` comes `one`, which is already on the path, so `next` is null instead of starting
  // another round.
  expect(getNextQuestionSlug(circle, { answers }, [])).toEqual({ next: null, previous: 'two' });
  expect(buildPreviousNavigationCache(circle)).toEqual({ one: ['two'], two: ['one'] });
});
