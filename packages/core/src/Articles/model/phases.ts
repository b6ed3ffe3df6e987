import { localDatabase, type Stored } from '@kelvo/database';

interface ProgramWeek {
  /** When the user began the week; missing if they haven't yet. */
  started?: string | null;
  modulePhases?: readonly number[];
}

/** The part of the program state from the server that is needed here. */
interface ProgramState {
  past?: readonly ProgramWeek[];
  current?: ProgramWeek | null;
  hiddenArticles?: readonly number[];
}

/** How many weeks a program has. */
export const MAX_PROGRAM_WEEKS = 12;

/** The week that the user is actually in: the first one that they haven't begun, even if the program is already further ahead. */
export function getActualCurrentPhase<State extends ProgramState>(state?: State | null): NonNullable<State['current']> | null {
  const waiting = state?.past?.find(({ started }) => !started);
  return (waiting ?? state?.current ?? null) as NonNullable<State['current']> | null;
}

/** Food lists don't count: they are for looking things up, and can't be completed. */
function isPhaseCompletedV2({ articles }: Stored<'Phase'>, hidden: readonly number[]): boolean {
  const ids = articles.filter((id) => id !== null && !hidden.includes(id));
  const counted = localDatabase.objects('Article').filtered('online == true AND id IN $0 AND type != $1', ids, 'food_list');
  return ids.length === 0 || (counted.length > 0 && counted.every(({ progress }) => progress === 1));
}

/** Whether all phases of the week are completed except the one that ends the week. */
export function isActionRequired(state?: ProgramState | null): boolean {
  const week = getActualCurrentPhase(state);
  if (!state?.current?.modulePhases?.length || !week) {
    return false;
  }
  try {
    const phases = localDatabase.objects('Phase').filtered('online == true AND id IN $0', week.modulePhases ?? []);
    const isDone = (phase: Stored<'Phase'>) => isPhaseCompletedV2(phase, state.hiddenArticles ?? []);
    return (
      phases.some(({ terminator }) => terminator) && !phases.every(isDone) && phases.every((phase) => phase.terminator || isDone(phase))
    );
  } catch {
    return false; // this is only used for a hint, so errors are ignored
  }
}
