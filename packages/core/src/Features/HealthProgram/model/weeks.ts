import { getConfig } from '@kelvo/app-config';

import { type ModulePhase, type ProgramWeek } from '../../../Api';
import { MAX_PROGRAM_WEEKS } from '../../../Articles';

type Programs = Record<string, { w0?: { id: number } } | undefined>;

/** Recognises the preparation phase of any program, not only of the user's own. */
const isWeek0ModulePhase = ({ id }: Pick<ModulePhase, 'id'>): boolean =>
  Object.values(getConfig<Programs>('programs', {})).some((program) => program?.w0?.id === id);

export const isWeek0Module = ({ modules_phases: phases = [] }: ProgramWeek): boolean => phases.some(isWeek0ModulePhase);

/** The preparation and all weeks, with their number as `id`. Weeks that the server doesn't list are locked. */
export function numberedWeeks(weeks: readonly ProgramWeek[]): ProgramWeek[] {
  const length = Math.max(weeks.length, MAX_PROGRAM_WEEKS + 1);
  return Array.from({ length }, (_, id) => ({ ...weeks[id], id }));
}

/** Marks a phase as completed, and also its week if all phases are done. `completed` is the number of that week, or -1. */
export function completePhase(weeks: readonly ProgramWeek[], phaseId: number): { weeks: ProgramWeek[]; completed: number } {
  let completed = -1;
  const ticked = weeks.map((week, number) => {
    const phases = week.modules_phases?.map((phase) => (phase.id === phaseId ? { ...phase, module_progress: 1 } : phase));
    if (!phases?.some(({ id }) => id === phaseId)) {
      return week;
    }
    const isCompleted = phases.every(({ module_progress: progress }) => progress === 1);
    if (isCompleted) {
      completed = number;
    }
    return { ...week, modules_phases: phases, ...(isCompleted && { week_progress: 1 }) };
  });
  return { weeks: ticked, completed };
}
