import { type Language } from '../http/language';

const german = {
  created: 'Erstellt am',
  page: (page: number, pages: number) => `Seite ${page} von ${pages}`,
  about: 'Zu diesem Bericht',
  source: 'Alle Angaben stammen aus der App und wurden nicht ärztlich geprüft. Der Bericht ersetzt keine Untersuchung und keine Diagnose.',
  help: 'Hilfe zu Kelvo',
};

const english: typeof german = {
  created: 'Created on',
  page: (page, pages) => `Page ${page} of ${pages}`,
  about: 'About this report',
  source: 'All of this comes from the app, and no doctor has checked it. The report replaces neither an examination nor a diagnosis.',
  help: 'Help with Kelvo',
};

/** The texts that all reports have in common. */
export const frameTexts: Record<Language, typeof german> = { de: german, en: english };
