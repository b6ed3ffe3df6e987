import { setConfig } from '@kelvo/app-config';

import { type ProgramWeek } from '../../../Api';
import { completePhase, isWeek0Module, numberedWeeks } from './weeks';

/** Creates a week. `phases` maps the id of each phase to its progress. */
const week = (id: number, phases: Record<number, number>): ProgramWeek => ({
  id,
  week_progress: 0.5,
  modules_phases: Object.entries(phases).map(([phase, progress]) => ({
    id: Number(phase),
    module_title: '',
    title: '',
    module_progress: progress,
  })),
});

test('completing a phase completes its week only when all other phases are done', () => {
  const weeks = [week(500, { 63: 1, 64: 0 }), week(501, { 70: 1, 71: 0.5 }), { id: 502 }];
  const progress = (phase: number) => {
    const { weeks: ticked, completed } = completePhase(weeks, phase);
    return [completed, ...ticked.map(({ week_progress }) => week_progress)];
  };
  expect(progress(71)).toEqual([1, 0.5, 1, undefined]);
  expect(progress(70)).toEqual([-1, 0.5, 0.5, undefined]);
  expect(progress(99)).toEqual([-1, 0.5, 0.5, undefined]);
});

test('always lists the preparation and twelve weeks, and recognises the preparation of any program', () => {
  setConfig('programs', { IBS: { id: 5, w0: { id: 63 } }, HB: { id: 7, w0: { id: 225 } } });
  const weeks = numberedWeeks([week(500, { 225: 0 }), week(501, { 70: 0 })]);
  expect(weeks.map(({ id }) => id)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12]);
  expect(weeks.map(isWeek0Module).indexOf(true)).toBe(0);
  expect(weeks.slice(1).some(isWeek0Module)).toBe(false);
  expect(weeks[2]?.modules_phases).toBeUndefined();
});
