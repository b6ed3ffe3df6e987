import { DAY_MS, dayIn, daysBetween, later, timeZoneOf, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { completedOn, questionnaireSlugAt } from '../questionnaires';
import { findOpenQuestionnaire } from './dueQuestionnaire';
import { hasCourses } from './stages';
import { isInControlGroup, studyOpeningDays } from './studyQuestionnaires';
import { isRead, notesOf, unreadArticles, type Way, wayOf, WEEKS } from './way';

/** The keys are the titles that the app sends back once the user has seen a milestone. */
type Milestones = Partial<
  Record<`t${0 | 1 | 2 | 3}_questionnaire_reminder`, { questionnaire_slug: string }> & {
    phase0_completed: true;
    /** The number of the newest week. */
    week_unlocked: number;
    /** The number of the week that is nearly over. */
    progress_reminder: number;
    program_end_reminder: true;
  }
>;

/** For this many days the user is reminded weekly of an open questionnaire. Afterwards we assume that they don't want to answer it. */
const DAYS_REMINDED = 28;

function reminderOf(context: ServerContext, account: Account, timePoint: number): Milestones {
  const questionnaire_slug = questionnaireSlugAt(account, timePoint);
  return completedOn(context, account, questionnaire_slug) ? {} : { [`t${timePoint}_questionnaire_reminder`]: { questionnaire_slug } };
}

/** Once the first phase is read, a page leads to the entry questionnaire. A day later, a reminder replaces that page. */
function whilePreparing(context: ServerContext, account: Account, way: Way): Milestones {
  const [first] = way.programme.weeks[0] ?? [];
  if (!first || !isRead(way, first)) {
    return {};
  }
  const read = Math.max(...first.articles.map(({ id }) => Date.parse(way.finished.get(id) ?? '')));
  return context.now().getTime() < read + DAY_MS ? { phase0_completed: true } : reminderOf(context, account, 0);
}

function inWeeks(context: ServerContext, account: Account, way: Way, days: number): Milestones {
  const { week } = way;
  const hasUnread = unreadArticles(way).length > 0;
  const open = findOpenQuestionnaire(context, account);
  return {
    week_unlocked: week,
    ...(open && todayOf(context, account) < later(open.since, DAYS_REMINDED) && reminderOf(context, account, open.timePoint)),
    ...(hasUnread && week < WEEKS && days % 7 >= 4 && { progress_reminder: week }),
    ...(!hasUnread && week === WEEKS && { program_end_reminder: true }),
  };
}

function reached(context: ServerContext, account: Account): Milestones {
  if (hasCourses(account)) {
    return {}; // The weeks are paused.
  }
  if (isInControlGroup(account)) {
    // The control group has questionnaires, but no weeks. The reminder comes a day after a questionnaire has opened.
    const today = todayOf(context, account);
    const newest = studyOpeningDays(context, account).findLastIndex((day) => day < today);
    return newest >= 0 ? reminderOf(context, account, newest) : {};
  }
  const way = wayOf(context, account);
  return way.days === undefined ? whilePreparing(context, account, way) : inWeeks(context, account, way, way.days);
}

/** The value stored for a seen milestone. For a questionnaire it contains the week, so that the reminder returns a week later. */
function noteOf(context: ServerContext, account: Account, title: string, value: unknown): string {
  // Before the first week there is no opening day: the weeks between reminders are counted from the sign-up.
  const signUp = () => dayIn(timeZoneOf(account), Date.parse(account.metadata.onboardingDoneOnDate ?? '') || 0);
  const since = findOpenQuestionnaire(context, account)?.since ?? signUp();
  const week = Math.floor(daysBetween(since, todayOf(context, account)) / 7);
  return JSON.stringify(title.endsWith('questionnaire_reminder') ? { value, week } : value);
}

/** What the user has reached, or is reminded of, and has not seen yet. */
export function milestonesFor(context: ServerContext, account: Account): Milestones {
  const { seen } = notesOf(context, account);
  const news = Object.entries(reached(context, account)).filter(([title, value]) => seen[title] !== noteOf(context, account, title, value));
  const isWelcomed = news.some(([title]) => title === 'week_unlocked');
  return Object.fromEntries(news.filter(([title]) => !(isWelcomed && title === 'progress_reminder')));
}

export function markMilestoneSeen(context: ServerContext, account: Account, title: string): void {
  const { seen } = notesOf(context, account);
  // The welcome to a week promises seven days, even when it comes late. A reminder that only three are left would contradict it.
  const titles = title === 'week_unlocked' ? [title, 'progress_reminder'] : [title];
  for (const [name, value] of Object.entries(reached(context, account))) {
    if (titles.includes(name)) {
      seen[name] = noteOf(context, account, name, value);
    }
  }
}

/** The newest week to which the user has been welcomed. */
export const lastWelcomedWeek = (context: ServerContext, account: Account): number =>
  Number(notesOf(context, account).seen.week_unlocked ?? 0);

/** For demo accounts, whose users have already seen everything that they have reached. */
export const markAllMilestonesSeen = (context: ServerContext, account: Account): void =>
  Object.keys(reached(context, account)).forEach((title) => markMilestoneSeen(context, account, title));
