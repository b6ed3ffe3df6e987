import { type Language } from '../../http/language';

const germanDays = (days: number) => (days === 1 ? 'einem Tag' : `${days} Tagen`);

const german = {
  title: 'Therapiebericht',
  name: 'Name',
  program: 'Programm',
  week: 'Woche',
  preparation: 'Vorbereitung',
  begin: 'Beginn',
  of: 'von',
  read: (read: number, open: number) => `${read} von ${open} bisher freigeschalteten Artikeln und Übungen sind abgeschlossen.`,
  noScores: 'Bisher wurde kein Fragebogen abgeschlossen.',
  scores: 'Entwicklung der Werte',
  symptoms: 'Beschwerden im Tagebuch',
  strength: 'Mittlere Stärke der Einträge jeder Woche, von 0 (keine) bis 10 (extrem).',
  blood: (days: number) => `Blut im Stuhl: an ${germanDays(days)} der letzten acht Wochen`,
  liquid: (days: number) => `Flüssiger Stuhl: an ${germanDays(days)} der letzten acht Wochen`,
  noSymptoms: 'In den letzten acht Wochen wurden keine Beschwerden eingetragen.',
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
  noScores: 'No questionnaire has been completed yet.',
  scores: 'How the scores have changed',
  symptoms: 'Symptoms in the journal',
  strength: 'Mean strength of each week’s entries, from 0 (none) to 10 (extreme).',
  blood: (days) => `Blood in the stool: on ${days === 1 ? 'one day' : `${days} days`} of the last eight weeks`,
  liquid: (days) => `Liquid stool: on ${days === 1 ? 'one day' : `${days} days`} of the last eight weeks`,
  noSymptoms: 'No symptoms have been recorded in the last eight weeks.',
  chart: 'Lines over eight weeks',
  fromTo: (from, to) => `from ${from} to ${to}`,
  symptom: 'Symptom',
  before: 'Weeks 1–4',
  after: 'Weeks 5–8',
  change: 'Change',
  days: 'Days in the last month',
};

export const therapyTexts: Record<Language, typeof german> = { de: german, en: english };
