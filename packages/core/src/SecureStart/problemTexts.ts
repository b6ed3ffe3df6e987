import { locale } from '@kelvo/platform/device';

/** What kept the app from starting, as far as a user can do something about it. */
export type StartProblem =
  | 'in-use'
  | 'newer-schema'
  | 'unreadable'
  | 'no-room'
  /** Only for `key-or-file` and `not-upgraded` can the user set the database file aside. */
  | 'key-or-file'
  | 'not-upgraded'
  | 'app-incomplete';

interface ProblemTexts {
  title: string;
  text: string;
  /** Defaults to "Try again". */
  button?: string;
}

interface Texts {
  problems: Record<StartProblem, ProblemTexts>;
  retry: string;
  setAside: string;
  setAsideTitle: string;
  setAsideText: string;
  cancel: string;
}

const germanWayOut =
  'Es wurde nichts gelöscht. Versuche es noch einmal, oder lege die alte Datei beiseite und beginne neu. Was schon übertragen war, kommt nach der Anmeldung zurück.';

/** The message catalogues and the user's language are unavailable while the database is closed, so the device's language decides. */
const german: Texts = {
  problems: {
    'in-use': {
      title: 'Kelvo ist schon geöffnet',
      text: 'Die App läuft in einem anderen Fenster. Damit kein Eintrag verloren geht, arbeitet immer nur eines.',
      button: 'Hier weitermachen',
    },
    'newer-schema': {
      title: 'Bitte lade die App neu',
      text: 'Deine Daten wurden von einer neueren Version gespeichert. Sie sind noch alle da.',
      button: 'Neu laden',
    },
    unreadable: {
      title: 'Deine Daten sind gerade nicht erreichbar',
      text: 'Der Speicher dieses Geräts antwortet nicht. Deine Einträge sind nicht gelöscht. Versuche es gleich noch einmal. Bleibt es dabei, erlaube Kelvo in den Einstellungen deines Browsers, Daten zu speichern.',
    },
    'no-room': {
      title: 'Auf diesem Gerät ist kein Platz mehr',
      text: 'Die App kann nichts speichern. Deine Einträge sind nicht gelöscht. Schaffe etwas Platz und versuche es noch einmal.',
    },
    'key-or-file': {
      title: 'Deine Daten lassen sich nicht öffnen',
      text: `Der Schlüssel passt nicht oder die Datei ist beschädigt. ${germanWayOut}`,
    },
    'not-upgraded': {
      title: 'Deine Daten lassen sich nicht übernehmen',
      text: `Diese Version der App kommt mit der gespeicherten Datei nicht zurecht. ${germanWayOut}`,
    },
    'app-incomplete': {
      title: 'Die App ist noch nicht vollständig geladen',
      text: 'Bitte prüfe deine Verbindung. Deine Daten sind da.',
    },
  },
  retry: 'Erneut versuchen',
  setAside: 'Neu beginnen',
  setAsideTitle: 'Neu beginnen?',
  setAsideText: 'Die alte Datei bleibt auf dem Gerät. Einträge, die noch nicht übertragen waren, siehst du danach nicht mehr in der App.',
  cancel: 'Abbrechen',
};

const englishWayOut =
  'Nothing was deleted. Try again, or set the old file aside and start anew. What had been uploaded comes back after you sign in.';

const english: Texts = {
  problems: {
    'in-use': {
      title: 'Kelvo is already open',
      text: 'The app runs in another window. So that no entry gets lost, only one works at a time.',
      button: 'Continue here',
    },
    'newer-schema': {
      title: 'Please reload the app',
      text: 'Your data was saved by a newer version. It is all still there.',
      button: 'Reload',
    },
    unreadable: {
      title: 'Your data is out of reach right now',
      text: 'The storage of this device does not answer. Your entries are not deleted. Please try again in a moment. If that does not help, allow Kelvo to save data in the settings of your browser.',
    },
    'no-room': {
      title: 'This device has no room left',
      text: 'The app cannot save anything. Your entries are not deleted. Please free some space and try again.',
    },
    'key-or-file': {
      title: 'Your data cannot be opened',
      text: `The key does not fit or the file is damaged. ${englishWayOut}`,
    },
    'not-upgraded': {
      title: 'Your data cannot be taken over',
      text: `This version of the app cannot handle the stored file. ${englishWayOut}`,
    },
    'app-incomplete': {
      title: 'The app has not loaded completely',
      text: 'Please check your connection. Your data is there.',
    },
  },
  retry: 'Try again',
  setAside: 'Start anew',
  setAsideTitle: 'Start anew?',
  setAsideText: 'The old file stays on the device. Entries that had not been uploaded yet will no longer show in the app.',
  cancel: 'Cancel',
};

export const problemTexts = (): Texts => (locale().startsWith('en') ? english : german);
