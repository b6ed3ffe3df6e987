import { type Language } from '../../http/language';

const german = {
  title: 'Ergebnisse deiner Fragebögen',
  name: 'Name',
  from: 'Erster Fragebogen',
  until: 'Letzter Fragebogen',
  scores: 'Entwicklung der Werte',
  range: 'Jeweils von 0 bis 100.',
  questionnaire: 'Fragebogen',
  completed: 'Abgeschlossen',
  answered: 'Beantwortet',
  question: 'Frage',
  answer: 'Antwort',
  score: 'Wert',
  result: 'Ergebnis',
  better: 'Besser ist',
  note: 'Hinweis',
  low: 'niedrig',
  high: 'hoch',
  latest: 'Das sagt der letzte Fragebogen',
  signsDanger: 'Bitte ärztlich abklären',
  signsMain: 'Passt zu einem Reizdarm',
  signsOther: 'Kann andere Ursachen haben',
  sample: 'Die Werte sind Muster ohne klinische Aussagekraft.',
};

const english: typeof german = {
  title: 'Your questionnaire results',
  name: 'Name',
  from: 'First questionnaire',
  until: 'Latest questionnaire',
  scores: 'How the scores have changed',
  range: 'Each from 0 to 100.',
  questionnaire: 'Questionnaire',
  completed: 'Completed',
  answered: 'Answered',
  question: 'Question',
  answer: 'Answer',
  score: 'Score',
  result: 'Result',
  better: 'Better is',
  note: 'Note',
  low: 'low',
  high: 'high',
  latest: 'What the latest questionnaire says',
  signsDanger: 'Please see a doctor about this',
  signsMain: 'Fits an irritable bowel',
  signsOther: 'May have other causes',
  sample: 'The scores are samples without clinical value.',
};

export const reportTexts: Record<Language, typeof german> = { de: german, en: english };

/** Must accompany every score that leaves the app. */
export const sampleNote = (language: Language): string => reportTexts[language].sample;
