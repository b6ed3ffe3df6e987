import { localDatabase, type Stored } from '@kelvo/database';

interface ProgramWeek {
  /** When the user began it. */
  started?: string | null;
  modulePhases?: readonly number[];
}

/** Of what the server says about the user's way through his program. */
interface ProgramState {
  past?: readonly ProgramWeek[];
  current?: ProgramWeek | null;
  hiddenArticles?: readonly number[];
}

/** How many weeks a program has. */
export const MAX_PROGRAM_WEEKS = 12;

/** The week that the user is really in: the first that he has not begun, though the program is ahead. */
export function getActualCurrentPhase<State extends ProgramState>(state?: State | null): NonNullable<State['current']> | null {
  const waiting = state?.past?.find(({ started }) => !started);
  return (waiting ?? state?.current ?? null) as NonNullable<State['current']> | null;
}

/** Food lists are for looking things up: nobody finishes them. */
function isPhaseCompletedV2({ articles }: Stored<'Phase'>, hidden: readonly number[]): boolean {
  const ids = articles.filter((id) => id !== null && !hidden.includes(id));
  const counted = localDatabase.objects('Article').filtered('online == true AND id IN $0 AND type != $1', ids, 'food_list');
  return ids.length === 0 || (counted.length > 0 && counted.every(({ progress }) => progress === 1));
}

/** All phases of the week are done but the one that ends it. */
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
    return false; // a hint is not worth an error
  }
}
