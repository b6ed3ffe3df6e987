import { type Result } from '../../diseaseMonitoring';
import { type Language } from '../../http/language';

/** What the check of the disease activity has found that a doctor has to know. */
type Activity = Partial<Record<Result, string>>;

const german = {
  title: 'Therapiebericht',
  name: 'Name',
  program: 'Programm',
  week: 'Woche',
  preparation: 'Vorbereitung',
  begin: 'Beginn',
  of: 'von',
  read: (read: number, open: number) => `${read} von ${open} bisher freigeschalteten Artikeln und Übungen sind abgeschlossen.`,
  check: 'CED-Statuscheck',
  activity: {
    DM1: 'Erhöhte Krankheitsaktivität',
    DM2: 'Weiterhin erhöhte Krankheitsaktivität',
    DM5: 'Ärztlich bestätigter Schub, nach eigener Angabe',
    DM6: 'Andauernder Schub, nach eigener Angabe',
  } as Activity,
  noScores: 'Bisher wurde kein Fragebogen abgeschlossen.',
  scores: 'Entwicklung der Werte',
  symptoms: 'Beschwerden im Tagebuch',
  strength: 'Mittlere Stärke der Einträge jeder Woche, von 0 (keine) bis 10 (extrem).',
  findings: {
    blood: 'Blut im Stuhl',
    mucus: 'Schleim im Stuhl',
    vomiting: 'Erbrechen',
    nausea: 'Übelkeit',
    liquid: 'Flüssiger Stuhl',
    mushy: 'Breiiger Stuhl',
    hard: 'Harter oder kein Stuhl',
    urgent: 'Dringender Stuhlgang',
    others: 'Andere Beschwerden, in eigenen Worten',
  },
  onDays: (days: number) => `an ${days === 1 ? 'einem Tag' : `${days} Tagen`} der letzten acht Wochen`,
  noSymptoms: 'In den letzten acht Wochen wurden keine Beschwerden eingetragen.',
  /** An empty journal doesn't say that all was well. */
  noEntries: 'In den letzten acht Wochen wurde nichts ins Tagebuch eingetragen.',
  chart: 'Linien über acht Wochen',
  fromTo: (from: string, to: string) => `von ${from} auf ${to}`,
  symptom: 'Beschwerde',
  before: 'Wochen 1–4',
  after: 'Wochen 5–8',
  change: 'Änderung',
  days: 'Tage im letzten Monat',
};

const english: typeof german = {
  title: 'Therapy report',
  name: 'Name',
  program: 'Program',
  week: 'Week',
  preparation: 'Preparation',
  begin: 'Start',
  of: 'of',
  read: (read, open) => `${read} of the ${open} articles and exercises that are open so far have been finished.`,
  check: 'IBD status check',
  activity: {
    DM1: 'Increased disease activity',
    DM2: 'Disease activity still increased',
    DM5: 'Flare-up confirmed by a doctor, as reported by the user',
    DM6: 'Ongoing flare-up, as reported by the user',
  },
  noScores: 'No questionnaire has been completed yet.',
  scores: 'How the scores have changed',
  symptoms: 'Symptoms in the journal',
  strength: 'Mean strength of each week’s entries, from 0 (none) to 10 (extreme).',
  findings: {
    blood: 'Blood in the stool',
    mucus: 'Mucus in the stool',
    vomiting: 'Vomiting',
    nausea: 'Nausea',
    liquid: 'Liquid stool',
    mushy: 'Mushy stool',
    hard: 'Hard stool or none',
    urgent: 'Urgent stool',
    others: 'Other symptoms, in own words',
  },
  onDays: (days) => `on ${days === 1 ? 'one day' : `${days} days`} of the last eight weeks`,
  noSymptoms: 'No symptoms have been recorded in the last eight weeks.',
  noEntries: 'Nothing has been entered in the journal in the last eight weeks.',
  chart: 'Lines over eight weeks',
  fromTo: (from, to) => `from ${from} to ${to}`,
  symptom: 'Symptom',
  before: 'Weeks 1–4',
  after: 'Weeks 5–8',
  change: 'Change',
  days: 'Days in the last month',
};

export const therapyTexts: Record<Language, typeof german> = { de: german, en: english };
