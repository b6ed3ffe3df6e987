import { dayIn, daysBetween, later, timeZoneOf, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { finishedArticles } from '../articles';
import { type ServerContext } from '../context';
import { entryQuestionnaireCompletedOn } from '../questionnaires';
import { type Phase, type Programme, programmeOf } from './programmes';
import { hasCourses } from './stages';
import { isInControlGroup } from './studyQuestionnaires';

export const WEEKS = 12;

/** The programme's own stored state. Everything else is derived from the finished articles, the questionnaires and the clock. */
interface Notes {
  /** The last value that the user has seen of each milestone, by the milestone's title. */
  seen: Record<string, string>;
  /** Set by testers to replace the day on which the entry questionnaire was answered. */
  start?: string;
  /** The number of days for which the weeks were paused, during and after earlier flare-ups. */
  rested?: number;
  /** The first day of the current pause; missing while the weeks go on. */
  restingSince?: string;
}
export const notesOf = (context: ServerContext, account: Account): Notes =>
  context.personal<Notes>(account, 'programmes', () => ({ seen: {} }));

/** How far the user has come in the programme. */
export interface Way {
  programme: Programme;
  /** 0 during the preparation, then 1 to 12. */
  week: number;
  /** Whole days since the first week began, without pauses; undefined during the preparation. */
  days: number | undefined;
  /** By article id: when the article was finished. */
  finished: ReadonlyMap<number, string>;
}

/** The first week begins when the entry questionnaire is answered. Undefined before that. */
export const programmeStart = (context: ServerContext, account: Account): string | undefined => {
  const answered = entryQuestionnaireCompletedOn(context, account);
  return answered && (notesOf(context, account).start ?? answered);
};

/**
 * Records when the weeks are paused: in a flare-up, and for the study's control group until it gets the full app. Called when a flare-up
 * begins or ends, and before days are counted: older versions of the server recorded no pauses, so an account that was already in a
 * flare-up is paused from now on, and doesn't fall back a week.
 */
export function updatePause(context: ServerContext, account: Account): void {
  const beginning = programmeStart(context, account);
  if (beginning === undefined) {
    return; // The preparation has no time limit that could be paused.
  }
  const notes = notesOf(context, account);
  const today = todayOf(context, account);
  if (isInControlGroup(account)) {
    notes.restingSince ??= dayIn(timeZoneOf(account), Date.parse(beginning));
  } else if (hasCourses(account)) {
    notes.restingSince ??= today;
  } else if (notes.restingSince !== undefined) {
    notes.rested = (notes.rested ?? 0) + Math.max(0, daysBetween(notes.restingSince, today));
    delete notes.restingSince;
  }
}

/** The calendar day from which the weeks are counted: the day of the beginning, moved on by all paused days. */
export function adjustedProgrammeStart(context: ServerContext, account: Account): string | undefined {
  updatePause(context, account);
  const beginning = programmeStart(context, account);
  if (beginning === undefined) {
    return undefined;
  }
  const { rested = 0, restingSince } = notesOf(context, account);
  const restingNow = restingSince === undefined ? 0 : Math.max(0, daysBetween(restingSince, todayOf(context, account)));
  return later(dayIn(timeZoneOf(account), Date.parse(beginning)), rested + restingNow);
}

/** A week opens at midnight in the user's time zone, not at the hour at which the first week began, so that it is open in the morning. */
export function wayOf(context: ServerContext, account: Account): Way {
  const firstDay = adjustedProgrammeStart(context, account);
  const days = firstDay === undefined ? undefined : Math.max(0, daysBetween(firstDay, todayOf(context, account)));
  return {
    programme: programmeOf(account),
    week: days === undefined ? 0 : Math.min(Math.floor(days / 7) + 1, WEEKS),
    days,
    finished: finishedArticles(context, account),
  };
}

export const unlockedWeeks = ({ programme, week }: Way) => programme.weeks.slice(0, week + 1);

/** The unread articles of the open weeks, in the order of the programme. */
export const unreadArticles = (way: Way) =>
  unlockedWeeks(way)
    .flat()
    .flatMap(({ articles }) => articles)
    .filter(({ id }) => !way.finished.has(id));

export const isRead = ({ finished }: Way, { articles }: Phase) => articles.every(({ id }) => finished.has(id));
