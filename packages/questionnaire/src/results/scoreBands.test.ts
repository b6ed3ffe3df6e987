import { type QuestionnaireReport } from '@kelvo/core/Api';

import { getBarHeight, calculateWeek, getScoreChange, rangeOf, scores, weekOf } from './ibd/scores';
import { normalised } from './model';
import { getQOLResult, getQOLResultHB, getSODAResult, getSSSResult, type ScoreBand } from './scoreBands';

test.each<[string, (points: number) => ScoreBand, [points: number, result: string][]]>([
  [
    'symptoms of an irritable bowel',
    getSSSResult,
    [
      [35, 'good'],
      [36, 'risky'],
      [59, 'risky'],
      [60, 'bad'],
    ],
  ],
  [
    'quality of life with an irritable bowel',
    getQOLResult,
    [
      [50, 'bad'],
      [50.5, 'risky'],
      [75, 'risky'],
      [75.5, 'good'],
    ],
  ],
  [
    'symptoms of reflux',
    getSODAResult,
    [
      [33.33, 'good'],
      [33.34, 'risky'],
      [69.99, 'risky'],
      [70, 'bad'],
    ],
  ],
  [
    'quality of life with reflux',
    getQOLResultHB,
    [
      [33.33, 'bad'],
      [33.34, 'risky'],
      [69.99, 'risky'],
      [70, 'good'],
    ],
  ],
])('returns the right traffic light for %s', (_, getBand, cases) => {
  expect(cases.map(([points]) => [points, getBand(points).result])).toEqual(cases);
});

test('converts the severity from 0–500 to 0–100, and leaves a missing one missing', () => {
  const reports = [174, 177, 178, 297, 298, 12.5, undefined].map((scoreSSS) => ({ scoreSSS }));
  expect(normalised({ track: 'IBS', reports }).reports.map(({ scoreSSS }) => scoreSSS)).toEqual([35, 35, 36, 59, 60, 3, undefined]);
});

test.each<[values: (number | undefined)[], range: string, change: object | undefined]>([
  [[20, 35, 35], '20 - 35', { result: 35, difference: 0 }],
  [[30, 25], '25 - 30', { result: 25, difference: -5 }],
  [[12, 0], '0 - 12', { result: 0, difference: -12 }],
  [[20, 35, undefined], '20 - 35', undefined],
  [[undefined, 35], '35', undefined],
  [[undefined, undefined], '', undefined],
])('computes the range and the latest change of the scores %p', (values, range, change) => {
  const [score] = scores;
  const reports: QuestionnaireReport[] = values.map((scoreSSS) => ({ scoreSSS }));
  expect([rangeOf(reports, score), getScoreChange(reports, score)]).toEqual([range, change]);
});

test('makes a bar as high as its score, with a height of 1 for a score of 0', () => {
  expect([43, 100, 0, undefined].map(getBarHeight)).toEqual([43, 100, 1, 0]);
});

test('computes the week of a report', () => {
  expect([1, 2, 3, 4, 5].map(calculateWeek)).toEqual([1, 4, 8, 12, 16]);
  const weeksOf = (...slugs: (string | undefined)[]) => slugs.map((slug, index) => weekOf({ slug }, index));
  expect(weeksOf('ibd-main', 'ibd-week-8', 'ibd-week-12')).toEqual([1, 8, 12]); // the questionnaire of week 4 was missed
  expect(weeksOf('first', 'second', undefined)).toEqual([1, 4, 8]);
});
