import { questionIn, questionnaireNamed } from './questionnaires';
import { bandOf, scoresOf } from './scores';

/** `given` contains a number for each scale or count, and the id of the chosen option for each choice. */
function scoresFor(slug: string, given: Record<string, number>) {
  const questionnaire = questionnaireNamed(slug);
  if (!questionnaire) {
    throw new Error(slug);
  }
  const answers = Object.entries(given).map(([question, value]) => {
    const isChoice = questionIn(questionnaire, question)?.type === 'single_choice';
    return { question, value: isChoice ? { id: value } : String(value), answered: '2026-03-10T09:00:00.000Z' };
  });
  return scoresOf(questionnaire, answers);
}

/** Returns a function that assigns its arguments to these questions, in their order. */
const answering =
  (questions: string) =>
  (...answers: number[]): Record<string, number> =>
    Object.fromEntries(questions.split(' ').map((question, place) => [question, answers[place] ?? NaN]));

const ibs = answering('belly_pain pain_days tight_belly toilet_trouble plans_dropped good_days eating_out way_out nights');
const ibd = answering('hurry cramps broken_nights appetite worries switching_off grey_days company battery stairs bowel_decides work');
const hb = answering('burning acid_days full_stomach favourite_meal nights bending');

test.each([
  ['IBS-main', 'best', ibs(0, 0, 0, 1, 1, 10, 1, 1, 1), { SSS: 0, QOL: 100 }],
  ['IBS-main', 'worst', ibs(10, 14, 10, 4, 4, 0, 4, 3, 3), { SSS: 500, QOL: 0 }],
  // SSS: 5 × 12 + 6 × 5 + 4 × 10 + 30 + 70; QOL: 7 × 3 + 5 + 15 + 10
  ['IBS-main', 'mixed', ibs(5, 6, 4, 2, 3, 7, 3, 2, 2), { SSS: 230, QOL: 51 }],
  // SSS: 7 × 26 + half of 14 × 5, or of 1 × 5
  ['IBS-main', 'best, apart from severe daily pain,', ibs(7, 14, 0, 1, 1, 10, 1, 1, 1), { SSS: 217, QOL: 100 }],
  ['IBS-main', 'best, apart from severe pain on one day,', ibs(7, 1, 0, 1, 1, 10, 1, 1, 1), { SSS: 185, QOL: 100 }],
  ['ibd-main', 'best', ibd(0, 0, 0, 1, 0, 1, 0, 1, 0, 1, 0, 1), { SSS: 0, GAD7: 0, PHQ9: 0, FACIT: 0, SIBDQ: 0 }],
  ['ibd-main', 'worst', ibd(10, 10, 7, 3, 10, 4, 10, 4, 10, 4, 10, 4), { SSS: 500, GAD7: 100, PHQ9: 100, FACIT: 100, SIBDQ: 100 }],
  // SSS: 4 × 15 + 3 × 15 + 2 × 20 + 30; GAD7: 6 × 5 + 15; PHQ9: 2 × 6 + 25; FACIT: 8 × 6 + 10; SIBDQ: 1 × 5 + 35
  ['ibd-main', 'mixed', ibd(4, 3, 2, 2, 6, 2, 2, 3, 8, 2, 1, 3), { SSS: 175, GAD7: 45, PHQ9: 37, FACIT: 58, SIBDQ: 40 }],
  ['HB-main', 'best', hb(0, 0, 1, 10, 1, 1), { SODA: 0, QOLRAD: 100 }],
  ['HB-main', 'worst', hb(10, 7, 3, 0, 3, 3), { SODA: 100, QOLRAD: 0 }],
  // SODA: 6 × 4 + 3 × 5 + 10; QOLRAD: 5 × 4 + 15 + 30
  ['HB-main', 'mixed', hb(6, 3, 2, 5, 2, 1), { SODA: 49, QOLRAD: 65 }],
])('calculates the scores of %s for the %s answers', (slug, _, answers, scores) => {
  expect(scoresFor(slug, answers)).toEqual(scores);
});

test('omits a score when one of its questions has no answer, and returns the others', () => {
  const { hurry: _, ...rest } = ibd(0, 0, 0, 1, 0, 1, 0, 1, 0, 1, 0, 1);
  expect(scoresFor('ibd-main', rest)).toEqual({ GAD7: 0, PHQ9: 0, FACIT: 0, SIBDQ: 0 });
});

test('changes the text of a result at the same limits at which the app changes the colour', () => {
  const bands = (slug: string, name: 'SSS' | 'QOL' | 'SODA' | 'QOLRAD', ...values: number[]) => {
    const score = questionnaireNamed(slug)?.scores[name];
    return values.map((value) => score && ['good', 'middling', 'bad'][bandOf(name, score, value)]);
  };
  expect(bands('IBS-main', 'SSS', 177, 178, 297, 298)).toEqual(['good', 'middling', 'middling', 'bad']);
  expect(bands('IBS-main', 'QOL', 50, 51, 75, 76)).toEqual(['bad', 'middling', 'middling', 'good']);
  expect(bands('HB-main', 'SODA', 33, 34, 69, 70)).toEqual(['good', 'middling', 'middling', 'bad']);
  expect(bands('HB-main', 'QOLRAD', 33, 34, 69, 70)).toEqual(['bad', 'middling', 'middling', 'good']);
});
