import { type Texts } from '../../http/language';
import { type ModuleName } from './phases';

interface Goal extends Texts {
  /** When set, the habit is offered only in weeks that contain this module. */
  module?: ModuleName;
}

/** Small habits to choose from. Their ids follow from their places: add new habits at the end of their category. */
export const goals: readonly { category: Texts; habits: readonly Goal[] }[] = [
  {
    category: { de: 'Essen', en: 'Eating' },
    habits: [
      { de: 'Ich lege beim Essen das Handy weg', en: 'I put my phone away while I eat' },
      { de: 'Ich kaue langsam und lege das Besteck zwischendurch ab', en: 'I chew slowly and put my cutlery down now and then' },
      { de: 'Ich trinke über den Tag verteilt genug Wasser', en: 'I drink enough water, spread over the day' },
      { de: 'Ich esse an den meisten Tagen zu festen Zeiten', en: 'I eat at regular times on most days' },
      {
        de: 'Ich probiere etwas, das ich lange gemieden habe (aber kein Allergen)',
        en: 'I try a food that I have long avoided (but no allergen)',
        module: 'choice',
      },
    ],
  },
  {
    category: { de: 'Bewegung', en: 'Movement' },
    habits: [
      { de: 'Ich gehe nach dem Essen zehn Minuten spazieren', en: 'I go for a ten-minute walk after a meal' },
      { de: 'Ich nehme die Treppe, wenn es mir gut geht', en: 'I take the stairs when I feel well' },
      { de: 'Ich dehne mich morgens fünf Minuten', en: 'I stretch for five minutes in the morning' },
      { de: 'Ich stehe einmal in der Stunde vom Schreibtisch auf', en: 'I get up from my desk once an hour' },
      { de: 'Ich verabrede mich einmal in der Woche zum Gehen', en: 'I meet somebody for a walk once a week' },
    ],
  },
  {
    category: { de: 'Ruhe', en: 'Calm' },
    habits: [
      { de: 'Ich atme vor dem Essen dreimal tief in den Bauch', en: 'I take three deep breaths into my belly before I eat' },
      { de: 'Ich mache jeden Tag eine Übung aus der App', en: 'I do an exercise from the app every day' },
      { de: 'Ich gehe an den meisten Tagen zur selben Zeit ins Bett', en: 'I go to bed at the same time on most days' },
      { de: 'Ich gönne mir jeden Tag eine Pause ohne Bildschirm', en: 'I allow myself a break without a screen every day' },
      { de: 'Ich schreibe abends eine Sache auf, die gut war', en: 'In the evening I write down one thing that was good' },
    ],
  },
  {
    category: { de: 'Alltag', en: 'Everyday life' },
    habits: [
      { de: 'Ich trage jeden Tag ein, wie es mir geht', en: 'I record every day how I am' },
      { de: 'Ich lese in dieser Woche zwei Artikel', en: 'I read two articles this week' },
      { de: 'Ich nehme mir morgens Zeit für die Toilette', en: 'I allow time for the toilet in the morning' },
      { de: 'Ich plane am Wochenende drei Mahlzeiten für die Woche', en: 'At the weekend I plan three meals for the week' },
      { de: 'Ich sage Bescheid, wenn ich eine Pause brauche', en: 'I tell others when I need a break' },
    ],
  },
];
