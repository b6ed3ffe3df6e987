import { FLARE_UP, POST_FLARE_UP } from '../../../Account';
import { type DiseaseMonitoringResult } from '../../../Api';

/** The program mode that begins with this result, or `undefined` when the result begins none or the user is in it already. */
export function introducedPhase(result: DiseaseMonitoringResult, groups: readonly (string | null)[]): string | undefined {
  const isIn = (phase: string, other: string) => groups.includes(phase) && !groups.includes(other);
  if (result === 'DM5') {
    return isIn(FLARE_UP, POST_FLARE_UP) ? undefined : FLARE_UP;
  }
  if (result === 'DM7') {
    return isIn(POST_FLARE_UP, FLARE_UP) ? undefined : POST_FLARE_UP;
  }
  return undefined;
}
