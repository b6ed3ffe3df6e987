import { dayIn, daysBetween, later, todayOf, zoneOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { finishedArticles } from '../articles';
import { type ServerContext } from '../context';
import { entryAnsweredOn } from '../questionnaires';
import { type Phase, type Programme, programmeOf } from './programmes';
import { hasCourses } from './stages';

export const WEEKS = 12;

/** What is kept of the programme itself. Everything else follows from the articles, the questionnaires and the clock. */
interface Notes {
  /** By its title, what a milestone said when the user had seen it. */
  seen: Record<string, string>;
  /** Set by testers, in place of the day on which the entry questionnaire was answered. */
  start?: string;
  /** Whole days in earlier flare-ups and the times after them: the weeks stood still. */
  rested?: number;
  /** The day from which on they stand still now. */
  restingSince?: string;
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

/**
 * Notes on which days the weeks rest. Called when a flare-up begins or ends, and before days are counted: an account that was in one
 * before this was noted rests from now on, and nobody falls back a week.
 */
export function noteRest(context: ServerContext, account: Account): void {
  if (beginningOf(context, account) === undefined) {
    return; // The preparation takes as long as it takes.
  }
  const notes = notesOf(context, account);
  const today = todayOf(context, account);
  if (hasCourses(account)) {
    notes.restingSince ??= today;
  } else if (notes.restingSince !== undefined) {
    notes.rested = (notes.rested ?? 0) + Math.max(0, daysBetween(notes.restingSince, today));
    delete notes.restingSince;
  }
}

/** The calendar day from which the weeks are counted: that of the beginning, later by all days of rest. */
export function firstDayOf(context: ServerContext, account: Account): string | undefined {
  noteRest(context, account);
  const beginning = beginningOf(context, account);
  if (beginning === undefined) {
    return undefined;
  }
  const { rested = 0, restingSince } = notesOf(context, account);
  const restingNow = restingSince === undefined ? 0 : Math.max(0, daysBetween(restingSince, todayOf(context, account)));
  return later(dayIn(zoneOf(account), Date.parse(beginning)), rested + restingNow);
}

/** The weeks open with the user's day, not at the hour of his first one: in the morning the new one is there. */
export function wayOf(context: ServerContext, account: Account): Way {
  const firstDay = firstDayOf(context, account);
  const days = firstDay === undefined ? undefined : Math.max(0, daysBetween(firstDay, todayOf(context, account)));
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
