import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Language } from '../http/language';
import { alarmSymptoms } from './tables/symptoms';

export interface TickedSymptom {
  id: number;
  /** The day on which the symptom began; null when the user doesn't know it. */
  started: string | null;
}

interface ReportedSymptom extends TickedSymptom {
  /** When the symptom was last ticked. Missing in data from older versions of the server. */
  reported?: string;
}

interface Checks {
  /** The symptoms ticked in the latest check. */
  symptoms: ReportedSymptom[];
  /** The symptoms ticked only in earlier checks, newest first. They may persist: each check begins with nothing ticked. */
  earlier?: ReportedSymptom[];
}

export const symptomChecksOf = (context: ServerContext, account: Account) =>
  context.personal<Checks>(account, 'alarmSymptoms', () => ({ symptoms: [] }));

const known = Object.values(alarmSymptoms).flat();

/** Stores a symptom check without duplicates and unknown ids. Every symptom ever ticked is kept, so arbitrary ids could fill the disk. */
export function saveSymptomCheck(context: ServerContext, account: Account, given: readonly TickedSymptom[]): void {
  const byId = new Map(given.map((symptom) => [symptom.id, symptom]));
  const ticked = [...byId.values()].filter(({ id }) => known.some((symptom) => symptom.id === id));
  const checks = symptomChecksOf(context, account);
  const reported = context.now().toISOString();
  checks.earlier = [...checks.symptoms, ...(checks.earlier ?? [])].filter(({ id }) => !ticked.some((symptom) => symptom.id === id));
  checks.symptoms = ticked.map(({ id, started }) => ({ id, started, reported }));
}

/** For the doctor's report: all symptoms of the latest check, and those of earlier checks that are newer than `since` or undated. */
export function reportedSymptoms(context: ServerContext, account: Account, since: number, language: Language) {
  const { symptoms, earlier = [] } = symptomChecksOf(context, account);
  return [...symptoms, ...earlier.filter(({ reported }) => !reported || Date.parse(reported) >= since)].flatMap((symptom) => {
    const name = known.find(({ id }) => id === symptom.id)?.[language];
    return name ? [{ ...symptom, name }] : [];
  });
}
