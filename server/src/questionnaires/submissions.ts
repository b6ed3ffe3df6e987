import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Body } from '../http/body';
import { date, filled, listField, orNull, parseRecord, type Read, recordField } from '../http/fields';
import { type Language } from '../http/language';
import { Refusal } from '../http/refusal';
import { type Answer, readValue, translated } from './answers';
import { updateAllergies } from './allergies';
import { type Questionnaire } from './model';
import { questionIn, questionnaireNamed } from './questionnaires';
import { missingAnswer } from './way';

/** The user's answers to one questionnaire. */
export interface Submission {
  id: number;
  slug: string;
  answers: Answer[];
  /** When the user completed the questionnaire; null before that. */
  completed: string | null;
  /** When answers were last saved. Omitted in older records. */
  changed?: string;
}

/** A submission with its questionnaire. */
export interface Answered {
  questionnaire: Questionnaire;
  submission: Submission;
}

/** A completed submission with its questionnaire. */
export interface Completed extends Answered {
  submission: Submission & { completed: string };
}

const submissions = (context: ServerContext, account: Account): Submission[] =>
  context.personal<{ submissions: Submission[] }>(account, 'questionnaires', () => ({ submissions: [] })).submissions;

/**
 * Far more than honest answers need. Without these limits, one account could make the document so big that comparing it at each request holds
 * up everybody. The app finds its submissions by the slug as it sent it, in whichever case, so there can be several for a questionnaire.
 */
const MOST_SUBMISSIONS = 50;
const MOST_CHARACTERS = 100_000;
const tooMuch = () => new Refusal(413, { detail: 'These are too many answers.' });

const isOf = (questionnaire: Questionnaire | undefined) => (submission: Submission) =>
  questionnaire !== undefined && questionnaireNamed(submission.slug) === questionnaire;

/** The submissions with their choices labelled in the given language, in whichever language the user answered. */
export function submissionsFor(context: ServerContext, account: Account, language: Language) {
  return submissions(context, account).map(({ answers, changed, ...submission }) => {
    const questionnaire = questionnaireNamed(submission.slug);
    const translate = (answer: Answer) => {
      const question = questionnaire && questionIn(questionnaire, answer.question);
      return { ...answer, value: translated(question, answer.value, language) };
    };
    return { ...submission, answers: answers.map(translate), history: [] };
  });
}

/** Idempotent: a repeated request, for example after a lost response, gets the submission that already exists for the slug. */
export function begin(context: ServerContext, account: Account, slug: string): Submission {
  const all = submissions(context, account);
  const begun = all.find((submission) => submission.slug === slug);
  const submission = begun ?? { id: all.length + 1, slug, answers: [], completed: null };
  if (!begun) {
    if (all.length >= MOST_SUBMISSIONS) {
      throw tooMuch();
    }
    all.push(submission);
  }
  return submission;
}

/** Checks an answer: its question must belong to the questionnaire, and its value must fit the question. */
const answerTo = (questionnaire: Questionnaire): Read => {
  const answer = recordField({ required: { question: filled, answered: date }, optional: {} });
  return (given) => {
    const read = answer(given) as Answer | undefined;
    const question = read && questionIn(questionnaire, read.question);
    const value = question && readValue(question)(read.value ?? null);
    return value === undefined ? undefined : { question: read?.question, value, answered: read?.answered };
  };
};

/**
 * Replaces the stored answers. A completed questionnaire stays completed, because the program's weeks are counted from that time.
 * The times are the server's: a wrong clock on the device would skip weeks, or hide alarm signs from the therapy report.
 */
export function save(context: ServerContext, account: Account, questionnaire: Questionnaire, id: string, body: Body): void {
  const submission = submissions(context, account).find((entry) => String(entry.id) === id && isOf(questionnaire)(entry));
  if (!submission) {
    throw new Refusal(404, { detail: 'There is no such submission.' });
  }
  const shape = { required: { answers: listField(answerTo(questionnaire)) }, optional: { completed: orNull(date) } };
  const { answers, completed } = parseRecord<Pick<Submission, 'answers' | 'completed'>>(body, shape);
  const missing = completed && !submission.completed ? missingAnswer(questionnaire, answers, account.metadata.groups) : undefined;
  if (missing) {
    throw new Refusal(400, { [missing]: ['This question needs an answer.'] });
  }
  if (JSON.stringify(answers).length > MOST_CHARACTERS) {
    throw tooMuch();
  }
  submission.answers = answers;
  submission.changed = context.now().toISOString();
  submission.completed ??= completed ? submission.changed : null;
  updateAllergies(account, answers);
}

/** When the user completed the questionnaire; undefined before that. The case of the slug doesn't matter. */
export const completedOn = (context: ServerContext, account: Account, slug: string): string | undefined =>
  submissions(context, account)
    .filter(isOf(questionnaireNamed(slug)))
    .find(({ completed }) => completed)?.completed ?? undefined;

/** All completed questionnaires of a track, the oldest first. */
export function completedIn(context: ServerContext, account: Account, track: Questionnaire['track']): Completed[] {
  return submissions(context, account)
    .flatMap((submission) => {
      const questionnaire = questionnaireNamed(submission.slug);
      const { completed } = submission;
      return questionnaire?.track === track && completed ? [{ questionnaire, submission: { ...submission, completed } }] : [];
    })
    .sort((a, b) => Date.parse(a.submission.completed) - Date.parse(b.submission.completed));
}

/** When answers were last saved, in milliseconds; -Infinity when there are none. */
export const lastChangeOf = ({ answers, changed }: Submission): number =>
  Math.max(...answers.map(({ answered }) => Date.parse(changed ?? answered)));

/**
 * The questionnaires of a track that were begun after the last completed one, and not finished. They count in reports, because the user may
 * have stopped at an alarm sign to call a doctor.
 */
export function unfinishedIn(context: ServerContext, account: Account, track: Questionnaire['track']): Answered[] {
  const since = Date.parse(completedIn(context, account, track).at(-1)?.submission.completed ?? '') || 0;
  return submissions(context, account).flatMap((submission) => {
    const questionnaire = questionnaireNamed(submission.slug);
    const isMeant = questionnaire?.track === track && !submission.completed && lastChangeOf(submission) > since;
    return isMeant ? [{ questionnaire, submission }] : [];
  });
}
