import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Language } from '../http/language';

interface Answer {
  question: string;
  value: unknown;
  answered: string;
}

/** What the user has answered of one questionnaire. */
export interface Submission {
  id: number;
  slug: string;
  answers: Answer[];
  /** When he had answered all of it. */
  completed: string | null;
}

/** What one hopes for from the programme. */
const motivations: readonly (Record<Language, string> & { id: number })[] = [
  { id: 1, de: 'Weniger Beschwerden haben', en: 'Have fewer symptoms' },
  { id: 2, de: 'Wieder mit Genuss essen', en: 'Enjoy eating again' },
  { id: 3, de: 'Meine Auslöser kennen', en: 'Know my triggers' },
  { id: 4, de: 'Gelassener mit Stress umgehen', en: 'Take stress more calmly' },
  { id: 5, de: 'Besser schlafen', en: 'Sleep better' },
];

const submissions = (context: ServerContext, account: Account): Submission[] =>
  context.personal<{ submissions: Submission[] }>(account, 'questionnaires', () => ({ submissions: [] })).submissions;

/** The submissions with their goals in the reader's language, whatever he answered in. */
export function submissionsFor(context: ServerContext, account: Account, language: Language) {
  const inWords = (value: unknown) =>
    (value as { id: number }[]).map((choice) => {
      const motivation = motivations.find(({ id }) => id === choice.id);
      return motivation ? { id: motivation.id, label: motivation[language] } : choice;
    });
  return submissions(context, account).map(({ answers, ...submission }) => ({
    ...submission,
    answers: answers.map((answer) => (answer.question === 'motivation' ? { ...answer, value: inWords(answer.value) } : answer)),
    history: [],
  }));
}

/** When the user had answered all of the questionnaire. */
export const completedOn = (context: ServerContext, account: Account, slug: string): string | undefined =>
  submissions(context, account).find((submission) => submission.slug === slug)?.completed ?? undefined;

/** The questionnaire as answered at that time, with three goals. */
export function answerForDemo(context: ServerContext, account: Account, slug: string, completed: string): void {
  const all = submissions(context, account);
  const goals = [1, 2, 4].map((id) => ({ id }));
  all.push({ id: all.length + 1, slug, answers: [{ question: 'motivation', value: goals, answered: completed }], completed });
  context.save();
}
