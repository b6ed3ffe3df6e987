import { type Language } from '../../http/language';

const german = {
  title: 'Ergebnisse deiner Fragebögen',
  created: 'Erstellt am',
  name: 'Name',
  from: 'Erster Fragebogen',
  until: 'Letzter Fragebogen',
  scores: 'Entwicklung der Werte',
  range: 'Jeweils von 0 bis 100.',
  questionnaire: 'Fragebogen',
  completed: 'Abgeschlossen',
  score: 'Wert',
  result: 'Ergebnis',
  better: 'Besser ist',
  low: 'niedrig',
  high: 'hoch',
  latest: 'Das sagt der letzte Fragebogen',
  signsDanger: 'Bitte ärztlich abklären',
  signsMain: 'Passt zu einem Reizdarm',
  signsOther: 'Kann andere Ursachen haben',
  about: 'Zu diesem Bericht',
  source: 'Alle Angaben stammen aus der App und wurden nicht ärztlich geprüft. Der Bericht ersetzt keine Untersuchung und keine Diagnose.',
  sample: 'Die Werte sind Muster ohne klinische Aussagekraft.',
  help: 'Hilfe zu Kelvo',
  page: 'Seite',
  of: 'von',
};

const english: typeof german = {
  title: 'Your questionnaire results',
  created: 'Created on',
  name: 'Name',
  from: 'First questionnaire',
  until: 'Latest questionnaire',
  scores: 'How the scores have changed',
  range: 'Each from 0 to 100.',
  questionnaire: 'Questionnaire',
  completed: 'Completed',
  score: 'Score',
  result: 'Result',
  better: 'Better is',
  low: 'low',
  high: 'high',
  latest: 'What the latest questionnaire says',
  signsDanger: 'Please see a doctor about this',
  signsMain: 'Fits an irritable bowel',
  signsOther: 'May have other causes',
  about: 'About this report',
  source: 'All of this comes from the app, and no doctor has checked it. The report replaces neither an examination nor a diagnosis.',
  sample: 'The scores are samples without clinical value.',
  help: 'Help with Kelvo',
  page: 'Page',
  of: 'of',
};

export const reportTexts: Record<Language, typeof german> = { de: german, en: english };

/** Belongs to every score that leaves the app. */
export const sampleNote = (language: Language): string => reportTexts[language].sample;
