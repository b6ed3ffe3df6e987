import { locale } from '@kelvo/platform/device';

/** What kept the app from starting, as far as a user can do something about it. */
export type StartProblem = 'in-use' | 'newer-schema' | 'unreadable' | 'key-or-file' | 'app-incomplete';

interface ProblemTexts {
  title: string;
  text: string;
}

interface Texts {
  problems: Record<StartProblem, ProblemTexts>;
  retry: string;
  continueHere: string;
  setAside: string;
  setAsideTitle: string;
  setAsideText: string;
  cancel: string;
}

/** The catalogues and the chosen language are out of reach while the database is closed: the device's language decides. */
const german: Texts = {
  problems: {
    'in-use': {
      title: 'Kelvo ist schon geöffnet',
      text: 'Die App läuft in einem anderen Fenster. Damit kein Eintrag verloren geht, arbeitet immer nur eines.',
    },
    'newer-schema': {
      title: 'Bitte lade die App neu',
      text: 'Deine Daten wurden von einer neueren Version gespeichert. Sie sind noch alle da.',
    },
    unreadable: {
      title: 'Deine Daten sind gerade nicht erreichbar',
      text: 'Der Speicher dieses Geräts antwortet nicht. Deine Einträge sind nicht gelöscht. Versuche es gleich noch einmal.',
    },
    'key-or-file': {
      title: 'Deine Daten lassen sich nicht öffnen',
      text: 'Der Schlüssel passt nicht oder die Datei ist beschädigt. Es wurde nichts gelöscht. Versuche es noch einmal, oder lege die alte Datei beiseite und beginne neu. Was schon übertragen war, kommt nach der Anmeldung zurück.',
    },
    'app-incomplete': {
      title: 'Die App ist noch nicht vollständig geladen',
      text: 'Bitte prüfe deine Verbindung. Deine Daten sind da.',
    },
  },
  retry: 'Erneut versuchen',
  continueHere: 'Hier weitermachen',
  setAside: 'Datei beiseitelegen und neu beginnen',
  setAsideTitle: 'Neu beginnen?',
  setAsideText: 'Die alte Datei bleibt auf dem Gerät. Einträge, die noch nicht übertragen waren, siehst du danach nicht mehr in der App.',
  cancel: 'Abbrechen',
};

const english: Texts = {
  problems: {
    'in-use': {
      title: 'Kelvo is already open',
      text: 'The app runs in another window. So that no entry gets lost, only one works at a time.',
    },
    'newer-schema': {
      title: 'Please reload the app',
      text: 'Your data was saved by a newer version. It is all still there.',
    },
    unreadable: {
      title: 'Your data is out of reach right now',
      text: 'The storage of this device does not answer. Your entries are not deleted. Please try again in a moment.',
    },
    'key-or-file': {
      title: 'Your data cannot be opened',
      text: 'The key does not fit or the file is damaged. Nothing was deleted. Try again, or set the old file aside and start anew. What had been uploaded comes back after you sign in.',
    },
    'app-incomplete': {
      title: 'The app has not loaded completely',
      text: 'Please check your connection. Your data is there.',
    },
  },
  retry: 'Try again',
  continueHere: 'Continue here',
  setAside: 'Set the file aside and start anew',
  setAsideTitle: 'Start anew?',
  setAsideText: 'The old file stays on the device. Entries that had not been uploaded yet will no longer show in the app.',
  cancel: 'Cancel',
};

export const problemTexts = (): Texts => (locale().startsWith('en') ? english : german);
