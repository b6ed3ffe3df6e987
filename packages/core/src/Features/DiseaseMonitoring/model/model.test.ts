import { type DiseaseMonitoringExpression as Expression, type DiseaseMonitoringQuestion as Question } from '../../../Api';
import { parseChoicesString } from './choices';
import { getExpressionNext, nextExpressionQuestion } from './expressions';
import { introducedPhase } from './introducedPhase';

const types: Record<string, Question['type']> = {
  number: 'integer',
  fever: 'boolean',
  signs: 'multiple_choice',
  seen: 'date',
  crp: 'decimal',
  missing: 'integer',
};
const questions = Object.entries(types).map(([slug, type]): Question => ({ slug, type, question: '' }));
const given = { number: 9, fever: false, signs: [{ id: 'a' }, { id: 'b' }], seen: '2026-03-10', crp: { value: 12.5 } };
const answers = new Map(Object.entries(given).map(([slug, data]) => [slug, { slug, data }]));

const outcome = { type: 'END_QUESTIONNAIRE' } as const;
const holds = (rule: Expression) => {
  const asked: Question = { slug: 'last', type: 'integer', question: '', expressions: [{ ...rule, outcome }] };
  return getExpressionNext(asked, questions, answers).length > 0;
};
const compare = (question: string, operator: Expression['operator'], value: Expression['value']): Expression => ({
  type: 'comparison',
  operator,
  parts: [
    { type: 'answer', question },
    { type: 'literal', value },
  ],
});

test.each([
  ['number', '==', '9', true],
  ['number', '>', 10, false],
  ['number', '>', '10', true], // two strings are compared alphabetically
  ['number', '<', 'ten', true],
  ['fever', '==', false, true],
  ['fever', '==', 'false', true],
  ['signs', '==', 'b', true],
  ['signs', '==', 'c', false],
  ['seen', '==', '2026-03-10', true],
  ['seen', '<', '2026-03-11', true],
  ['seen', '>', '2026-03-10', false],
  ['crp', '>', 12, true],
  ['missing', '==', '9', false],
  ['unheard-of', '==', '9', false],
  ['number', 'OR', '9', false],
] as const)('comparing the answer to "%s" %s %p gives %p', (question, operator, value, expected) => {
  expect(holds(compare(question, operator, value))).toBe(expected);
});

test('combines rules with AND and OR, and treats a rule without parts as false', () => {
  const [right, wrong] = [compare('number', '==', 9), compare('number', '==', 8)];
  const joined = (operator: 'AND' | 'OR', ...parts: Expression[]) => holds({ type: 'boolean', operator, parts });
  expect([joined('AND', right, wrong), joined('AND', right, right), joined('OR', wrong, right)]).toEqual([false, true, true]);
  expect([joined('AND'), joined('OR'), holds({ type: 'comparison', operator: '==' }), holds({ type: 'user' })]).toEqual(
    Array<boolean>(4).fill(false),
  );
  expect(holds({ type: 'default' })).toBe(true);
});

test('continues with the question that the rule names, otherwise with the next one, and ends after the last one', () => {
  const next = (from: number, to?: Parameters<typeof nextExpressionQuestion>[2]) =>
    nextExpressionQuestion(questions, questions[from] as Question, to);
  expect(next(0)).toBe(1);
  expect(next(0, { type: 'GO_TO', question: 'crp' })).toBe(4);
  expect(next(4, { type: 'GO_TO', question: 'number' })).toBe(0);
  expect(next(0, { type: 'GO_TO', question: 'unheard-of' })).toBe(1);
  expect([next(5), next(0, outcome), next(5, { type: 'GO_TO', question: 'unheard-of' })]).toEqual([undefined, undefined, undefined]);
});

test('parses the choices from a single string', () => {
  expect(parseChoicesString('\n- [a] Fever\n- [ b ] Pain [left]-side \n- nothing')).toEqual([
    { id: 'a', label: 'Fever' },
    { id: 'b ] Pain [left', label: '-side' },
    { id: '', label: '' },
  ]);
  expect(parseChoicesString()).toEqual([]);
});

test.each([
  ['DM5', [], 'flare_up'],
  ['DM5', ['flare_up'], undefined],
  ['DM5', ['flare_up', 'post_flare_up'], 'flare_up'],
  ['DM7', ['flare_up'], 'post_flare_up'],
  ['DM7', ['post_flare_up'], undefined],
  ['DM6', ['flare_up'], undefined],
  ['DM1', [], undefined],
] as const)('%s introduces a program mode only when the user is not in it yet: groups %p', (result, groups, phase) => {
  expect(introducedPhase(result, groups)).toBe(phase);
});
