import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Language } from '../http/language';
import { alarmSymptoms } from './tables/symptoms';

export interface TickedSymptom {
  id: number;
  /** The day on which it began, where the user knows it. */
  started: string | null;
}

interface ReportedSymptom extends TickedSymptom {
  /** The moment of the last check that named it. Older versions of the server didn't note it. */
  reported?: string;
}

interface Checks {
  /** What the latest check named. */
  symptoms: ReportedSymptom[];
  /** What only checks before it named, the newest first. Each check begins with nothing ticked, so these need not have passed. */
  earlier?: ReportedSymptom[];
}

export const symptomChecksOf = (context: ServerContext, account: Account) =>
  context.personal<Checks>(account, 'alarmSymptoms', () => ({ symptoms: [] }));

const known = Object.values(alarmSymptoms).flat();

/** Keeps those that the check asks about, each once: invented ones would never leave. */
export function noteSymptomCheck(context: ServerContext, account: Account, given: readonly TickedSymptom[]): void {
  const byId = new Map(given.map((symptom) => [symptom.id, symptom]));
  const ticked = [...byId.values()].filter(({ id }) => known.some((symptom) => symptom.id === id));
  const checks = symptomChecksOf(context, account);
  const reported = context.now().toISOString();
  checks.earlier = [...checks.symptoms, ...(checks.earlier ?? [])].filter(({ id }) => !ticked.some((symptom) => symptom.id === id));
  checks.symptoms = ticked.map(({ id, started }) => ({ id, started, reported }));
}

/** For a doctor: what the latest check named, however long ago, and what others have named since this moment. */
export function reportedSymptoms(context: ServerContext, account: Account, since: number, language: Language) {
  const { symptoms, earlier = [] } = symptomChecksOf(context, account);
  return [...symptoms, ...earlier.filter(({ reported }) => !reported || Date.parse(reported) >= since)].flatMap((symptom) => {
    const name = known.find(({ id }) => id === symptom.id)?.[language];
    return name ? [{ ...symptom, name }] : [];
  });
}
