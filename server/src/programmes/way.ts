import { dayIn, daysBetween, zoneOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { finishedArticles } from '../articles';
import { type ServerContext } from '../context';
import { entryAnsweredOn } from '../questionnaires';
import { type Phase, type Programme, programmeOf } from './programmes';

export const WEEKS = 12;

/** What is kept of the programme itself. Everything else follows from the articles, the questionnaires and the clock. */
interface Notes {
  /** By its title, what a milestone said when the user had seen it. */
  seen: Record<string, string>;
  /** Set by testers, in place of the day on which the entry questionnaire was answered. */
  start?: string;
}
export const notesOf = (context: ServerContext, account: Account): Notes =>
  context.personal<Notes>(account, 'programmes', () => ({ seen: {} }));

/** How far somebody has come. */
export interface Way {
  programme: Programme;
  /** 0 during the preparation, then 1 to 12. */
  week: number;
  /** Whole days in the programme; none during the preparation. */
  days: number | undefined;
  /** When an article was finished, by its id. */
  finished: ReadonlyMap<number, string>;
}

/** The first week begins with the answers to the entry questionnaire. */
export const beginningOf = (context: ServerContext, account: Account): string | undefined => {
  const answered = entryAnsweredOn(context, account);
  return answered && (notesOf(context, account).start ?? answered);
};

/** The weeks open with the user's day, not at the hour of his first one: in the morning the new one is there. */
export function wayOf(context: ServerContext, account: Account): Way {
  const beginning = beginningOf(context, account);
  const day = (moment: number) => dayIn(zoneOf(account), moment);
  const days = beginning === undefined ? undefined : Math.max(0, daysBetween(day(Date.parse(beginning)), day(context.now().getTime())));
  return {
    programme: programmeOf(account),
    week: days === undefined ? 0 : Math.min(Math.floor(days / 7) + 1, WEEKS),
    days,
    finished: finishedArticles(context, account),
  };
}

export const openWeeks = ({ programme, week }: Way) => programme.weeks.slice(0, week + 1);

/** In the order of the programme. */
export const unreadArticles = (way: Way) =>
  openWeeks(way)
    .flat()
    .flatMap(({ articles }) => articles)
    .filter(({ id }) => !way.finished.has(id));

export const isRead = ({ finished }: Way, { articles }: Phase) => articles.every(({ id }) => finished.has(id));
