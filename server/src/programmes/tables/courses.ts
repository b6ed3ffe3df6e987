import { type Texts } from '../../http/language';
import { modules, phases } from './phases';

interface Group {
  title: Texts;
  courses: readonly { title: Texts; articles: readonly string[] }[];
}

/** The entry questionnaire. One version is enough, because only people with Crohn's disease or colitis have courses. */
export const entryGroup: Group = { title: modules.entry, courses: [{ title: phases.entry, articles: ['how-are-you-ibd'] }] };

/** The courses that replace the weeks in a flare-up and in the time after it, by the name of the user's group. */
export const courseGroups: Readonly<Record<'flare_up' | 'post_flare_up', readonly Group[]>> = {
  flare_up: [
    {
      title: { de: 'Gut versorgt', en: 'Well cared for' },
      courses: [
        { title: { de: 'Was jetzt wichtig ist', en: 'What matters now' }, articles: ['when-a-flare-up-comes', 'whom-to-call-and-when'] },
        { title: { de: 'Deine Behandlung', en: 'Your treatment' }, articles: ['medicines-in-steps', 'talking-to-your-doctor'] },
      ],
    },
    {
      title: { de: 'Durch den Tag', en: 'Through the day' },
      courses: [
        { title: { de: 'Essen im Schub', en: 'Eating in a flare-up' }, articles: ['eating-with-ibd', 'eating-without-hurry'] },
        { title: { de: 'Wenn es schwer wird', en: 'When it gets hard' }, articles: ['when-a-bad-day-comes', 'telling-others'] },
      ],
    },
    {
      title: { de: 'Kräfte sparen', en: 'Saving your strength' },
      courses: [
        { title: { de: 'Müde Tage', en: 'Tired days' }, articles: ['tired-days', 'sleep-well'] },
        { title: { de: 'Zur Ruhe kommen', en: 'Finding calm' }, articles: ['breathing-into-the-belly', 'a-place-of-calm'] },
      ],
    },
  ],
  post_flare_up: [
    {
      title: { de: 'Weiter gut behandelt', en: 'Still well treated' },
      courses: [
        { title: { de: 'Dranbleiben', en: 'Keeping at it' }, articles: ['medicines-in-steps', 'taking-medicines-safely'] },
        { title: { de: 'Kontrollen', en: 'Check-ups' }, articles: ['a-look-inside', 'what-a-blood-test-tells'] },
      ],
    },
    {
      title: { de: 'Zurück zum Genuss', en: 'Back to enjoying food' },
      courses: [
        { title: { de: 'Mehr auf dem Teller', en: 'More on your plate' }, articles: ['eating-with-ibd', 'finding-your-triggers'] },
        { title: { de: 'Einkaufen und ausgehen', en: 'Shopping and eating out' }, articles: ['shopping-with-a-list', 'eating-out'] },
      ],
    },
    {
      title: { de: 'Zurück in den Alltag', en: 'Back to everyday life' },
      courses: [
        { title: { de: 'Wieder in Bewegung', en: 'Moving again' }, articles: ['a-walk-after-meals', 'stretch-with-me'] },
        { title: { de: 'Damit es ruhig bleibt', en: 'Keeping it calm' }, articles: ['months-of-calm', 'calm-in-stressful-days'] },
      ],
    },
  ],
};
