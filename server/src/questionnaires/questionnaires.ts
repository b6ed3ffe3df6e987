import { heartburn } from './content/heartburn';
import { ibd } from './content/ibd';
import { ibs } from './content/ibs';
import { type Block, type Question, type Questionnaire, type Track } from './model';

const LATER_MINUTES = 5;

/** The questionnaire after 4, 8 or 12 weeks. It repeats only the questions whose answers change over time. */
const later = (entry: Questionnaire, slug: string, week: number): Questionnaire => ({
  ...entry,
  slug,
  name: [`Woche ${week}: Wie geht es dir?`, `Week ${week}: how are you?`],
  explanation: ['Was hat sich seit dem letzten Mal verändert?', 'What has changed since last time?'],
  intro: [`Die Antworten dauern etwa ${LATER_MINUTES} Minuten.`, `Answering takes about ${LATER_MINUTES} minutes.`],
  minutes: LATER_MINUTES,
  blocks: [...entry.blocks.filter(({ name }) => name === 'symptoms' || name === 'life'), lookingBack],
  signs: entry.signs.filter(({ question }) => question !== 'diagnosed'), // asked only at the start
});
const lookingBack: Block = {
  id: 16,
  name: 'looking-back',
  title: ['Rückblick', 'Looking back'],
  explanation: ['Zum Schluss ein Blick auf die letzten Wochen.', 'Finally, a look at the last weeks.'],
  minutes: 1,
  questions: {
    helped: {
      type: 'text',
      text: ['Was hat dir am meisten geholfen?', 'What has helped you most?'],
      isOptional: true,
    },
  },
};

/** By track: the questionnaires at the beginning and after 4, 8 and 12 weeks. */
const byTrack: Readonly<Record<Track, readonly Questionnaire[]>> = {
  IBS: [ibs, ...[4, 8, 12].map((week) => later(ibs, `IBS-week-${week}`, week))],
  IBD: [ibd, ...[4, 8, 12].map((week) => later(ibd, `ibd-week-${week}`, week))],
  HB: [heartburn, ...[4, 8, 12].map((week) => later(heartburn, `HB-week-${week}`, week))],
};
export const questionnaires = Object.values(byTrack).flat();

/** Ignores the case, because the app uses both "IBS-main" and "ibs-main". */
export const questionnaireNamed = (slug: string): Questionnaire | undefined =>
  questionnaires.find((questionnaire) => questionnaire.slug.toLowerCase() === slug.toLowerCase());

/** The questionnaires for people with the given disease, such as "IBD:CD". */
export const questionnairesFor = (disease = 'IBS'): readonly Questionnaire[] => byTrack[disease.split(':')[0] as Track] ?? byTrack.IBS;

/** The questions with their slugs, in the order in which they are asked. */
export const questionsOf = ({ blocks }: Questionnaire): [slug: string, question: Question][] =>
  blocks.flatMap(({ questions }) => Object.entries(questions));

export const questionIn = ({ blocks }: Questionnaire, slug: string): Question | undefined => {
  const block = blocks.find(({ questions }) => Object.hasOwn(questions, slug));
  return block?.questions[slug];
};
