import { dayIn, daysBetween, later, timeZoneOf, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { finishedArticles } from '../articles';
import { type ServerContext } from '../context';
import { entryQuestionnaireCompletedOn } from '../questionnaires';
import { type Phase, type Programme, programmeOf } from './programmes';
import { hasCourses } from './stages';
import { hasLeftControlGroup, isInControlGroup } from './studyQuestionnaires';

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
  /** When a member of the study's control group first used the full app. Missing for everybody else. */
  fullAppSince?: string;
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

/**
 * Records when a member of the study's control group first uses the full app. Call this only for requests that the control group's own app
 * never sends: it may still be open when the control part is over.
 */
export function noteFullApp(context: ServerContext, account: Account): void {
  const notes = notesOf(context, account);
  if (!hasLeftControlGroup(account) || notes.fullAppSince) {
    return;
  }
  // Older versions of the server didn't record this. Members whom they have already welcomed to a week must not fall back to the first.
  const begun = notes.seen.week_unlocked && entryQuestionnaireCompletedOn(context, account);
  Object.assign(notes, begun ? { fullAppSince: begun } : { fullAppSince: context.now().toISOString(), rested: 0, restingSince: undefined });
}

/** When a member of the study's control group first used the full app. Undefined before that, and for everybody else. */
export const fullAppSince = (context: ServerContext, account: Account): string | undefined => notesOf(context, account).fullAppSince;

/**
 * The first week begins when the entry questionnaire is answered. The study's control group usually answers it twelve weeks before it gets
 * the full app: its first week begins with that app. Undefined before the first week.
 */
export function programmeStart(context: ServerContext, account: Account): string | undefined {
  const answered = entryQuestionnaireCompletedOn(context, account);
  const since = fullAppSince(context, account);
  if (answered === undefined || (since === undefined && (isInControlGroup(account) || hasLeftControlGroup(account)))) {
    return undefined;
  }
  return notesOf(context, account).start ?? [answered, since ?? ''].toSorted().at(-1);
}

/**
 * Records when the weeks are paused. Called when a flare-up begins or ends, and before days are counted: older versions of the server
 * recorded no pauses, so an account that was already in a flare-up is paused from now on, and doesn't fall back a week.
 */
export function updatePause(context: ServerContext, account: Account): void {
  if (programmeStart(context, account) === undefined) {
    return; // The preparation has no time limit that could be paused.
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
