import { formatTime, getDuration } from './duration';
import { getCourseGroupStatus, getCourseStatus, isArticleCompleted } from './progress';

test.each([
  ['text', 0, 0],
  ['text', 59, 1],
  ['video', 120, 2],
  ['text', undefined, 0],
  ['text', '', 1],
  ['text', '00:00:40', 1],
  ['audio', '1:30', 90],
  ['audio', '2 01:30:59', 90],
  ['questionnaire', 'PT1H30M', 90],
  ['questionnaire', 'P3DT5M', 5],
  ['video', '5400000', 90],
  ['video', 'soon', 1],
  ['slider', 300, 0],
  ['food_list', '1:30', 0],
  ['programme', 3725, '1:02'],
  ['programme', '12 Wochen', '12 Wochen'],
])('an article of the kind %s and the length %j shows %j minutes', (type, duration, minutes) => {
  expect(getDuration({ type, duration })).toBe(minutes);
});

test('players show minutes and seconds, and hours only from the first full hour on', () => {
  expect([0, 65, 3599, 3600, 3725].map((seconds) => formatTime(seconds, true))).toEqual(['00:00', '01:05', '59:59', '1:00:00', '1:02:05']);
});

test('a course is completed when all of its articles are, and partially completed when any has been started', () => {
  expect(['1.00', '1.5', '0.99', 1, 0.999, 0, null, undefined].map(isArticleCompleted)).toEqual([
    true,
    true,
    false,
    true,
    false,
    false,
    false,
    false,
  ]);
  const course = (...progress: (number | string)[]) => ({ articles: progress.map((value) => ({ progress: value })) });
  expect([course(1, '1'), course(1, 0), course(0, '0.5'), course(0), course(), {}].map(getCourseStatus)).toEqual([
    'completed',
    'partiallyCompleted',
    'partiallyCompleted',
    'available',
    'completed',
    'available',
  ]);
  expect(getCourseGroupStatus({ courses: [course(1), course(0)] })).toBe('partiallyCompleted');
});
