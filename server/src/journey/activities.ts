import { type Language } from '../http/language';
import { type Way } from '../programmes';

interface Activity {
  action: string;
  track: 'onboarding' | 'ongoing';
  /** Title and subtitle. */
  de: readonly [string, string];
  en: readonly [string, string];
  itemId?: (way: Way) => number | undefined;
  url?: string;
}

/** Suggestions for the first days, and some for later. Devices remember the completed ones by their position: add new ones at the end. */
const activities: readonly Activity[] = [
  {
    action: 'ENTER_EMAIL',
    track: 'onboarding',
    de: ['E-Mail-Adresse hinzufügen', 'So kommst du auch mit einem neuen Handy an dein Tagebuch.'],
    en: ['Add your email address', 'It brings you back to your journal on a new phone, too.'],
  },
  {
    action: 'CONFIRM_EMAIL',
    track: 'onboarding',
    de: ['E-Mail-Adresse bestätigen', 'Wir haben dir einen Link geschickt.'],
    en: ['Confirm your email address', 'We have sent you a link.'],
  },
  {
    action: 'OPEN_TRACKING',
    track: 'onboarding',
    de: ['Mahlzeit eintragen', 'Was gab es heute? Ein paar Zutaten genügen.'],
    en: ['Track a meal', 'What did you have today? A few ingredients will do.'],
  },
  {
    action: 'OPEN_ARTICLE',
    track: 'onboarding',
    de: ['Den ersten Artikel lesen', 'In fünf Minuten weißt du, worum es geht.'],
    en: ['Read the first article', 'Five minutes, and you know what it is about.'],
    itemId: ({ programme }) => programme.weeks[0]?.[0]?.articles[0]?.id,
  },
  {
    action: 'ENABLE_PUSH_NOTIFICATIONS',
    track: 'onboarding',
    de: ['Erinnerungen einschalten', 'Damit im Alltag kein Eintrag verloren geht.'],
    en: ['Turn on reminders', 'So that no entry gets lost in a busy day.'],
  },
  {
    action: 'OPEN_PROGRAM',
    track: 'onboarding',
    de: ['Dein Programm ansehen', 'Zwölf Wochen, Schritt für Schritt.'],
    en: ['Have a look at your program', 'Twelve weeks, one step at a time.'],
    itemId: ({ programme }) => programme.id,
  },
  {
    action: 'OPEN_TRACKING',
    track: 'ongoing',
    de: ['Den Tag festhalten', 'Je mehr Tage du einträgst, desto klarer wird das Muster.'],
    en: ['Keep a note of today', 'The more days you track, the clearer the pattern.'],
  },
  {
    action: 'OPEN_ARTICLE',
    track: 'ongoing',
    de: ['Noch einmal nachlesen', 'Manches versteht man erst beim zweiten Mal.'],
    en: ['Read it again', 'Some things only make sense the second time.'],
    itemId: ({ programme }) => programme.weeks[1]?.[0]?.articles[0]?.id,
  },
];

export const activityRecords = (way: Way, language: Language) =>
  activities.map(({ action, track, itemId, url = '', [language]: [title, subtitle] }, order) => {
    const item = itemId?.(way);
    return { id: order + 1, order, action, track, image: '', title, subtitle, url, ...(item !== undefined && { itemId: item }) };
  });
