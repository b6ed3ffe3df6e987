import { DAILY_GOAL, FOOD_WEIGHT } from '@kelvo/database/kinds';

import { DAY_MS, dayIn, journalDayIn, later, timeZoneOf, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { plannedCheck } from '../diseaseMonitoring';
import { type Language } from '../http/language';
import {
  adjustedProgrammeStart,
  fullAppSince,
  hasCourses,
  hasLeftControlGroup,
  isInControlGroup,
  lastWelcomedWeek,
  questionnaireOpeningDay,
  studyOpeningDays,
  WEEKS,
} from '../programmes';
import { completedOn, questionnaireSlugAt } from '../questionnaires';
import { type Entry, keptEntries } from '../tracking';
import { endWithoutQuestionnaire, kinds, type Kind } from './texts';

/** Not for the study's control group: nothing else makes its members open the app, so the app may not renew their plan for weeks. */
const DAYS_AHEAD = 14;
/** The days of the reminders, counted from the day on which a questionnaire or check opens. */
const DAYS_TO_ANSWER = [0, 3, 7];
/** The days of the reminders to begin the programme with the entry questionnaire, counted from the sign-up. */
const DAYS_TO_BEGIN = [1, 3, 7, 14, 21, 28];

interface Planned {
  type: Kind;
  day: string;
  /** Local time without a time zone: the notification comes at this time of day wherever the user is. */
  time: string;
  /** The page that the notification opens, without the app's scheme. */
  link: string;
  /** The number in the notification's text. Omitted when the text has none. */
  count?: number;
  /** Replaces the usual text of this kind. */
  body?: Record<Language, string>;
}

/** The total weight of the entries on each journal day. */
function weightsOf(entries: readonly Entry[], zone: string): Map<string, number> {
  const weights = new Map<string, number>();
  for (const { timestamptracking, trackingType } of entries) {
    const day = journalDayIn(zone, Date.parse(timestamptracking));
    weights.set(day, (weights.get(day) ?? 0) + (trackingType === 'food' ? FOOD_WEIGHT : 1));
  }
  return weights;
}

/** The number of consecutive full days before the given one. */
function streakBefore(day: string, weights: ReadonlyMap<string, number>): number {
  let length = 0;
  while ((weights.get(later(day, -length - 1)) ?? 0) >= DAILY_GOAL) {
    length += 1;
  }
  return length;
}

/** Reads only as much of the journal as the streak needs, because a journal can cover years. */
function streakUntilNow(context: ServerContext, account: Account) {
  const [now, zone] = [context.now().getTime(), timeZoneOf(account)];
  const journalDay = journalDayIn(zone, now);
  for (let days = 30; ; days *= 4) {
    const weights = weightsOf(keptEntries(context, account, new Date(now - days * DAY_MS)), zone);
    const streak = streakBefore(journalDay, weights);
    if (streak < days - 2) {
      return { journalDay, streak, isFullToday: (weights.get(journalDay) ?? 0) >= DAILY_GOAL };
    }
  }
}

/** The reminder on the evening on which the streak would end. */
function forStreak(context: ServerContext, account: Account): Planned[] {
  const { journalDay, streak, isFullToday } = streakUntilNow(context, account);
  const [day, count] = isFullToday ? [later(journalDay, 1), streak + 1] : [journalDay, streak];
  return count > 0 ? [{ type: 'streak_reminder', day, time: '19:30', link: 'tracking', count }] : [];
}

/** Reminders on these days after `since`. Counted from today, a user who opens the app daily would get one every day. */
const remind = (since: string, days: readonly number[], link: string): Planned[] =>
  days.map((passed) => ({ type: 'questionnaire_reminder', day: later(since, passed), time: '10:00', link }));

const hasAnswered = (context: ServerContext, account: Account, timePoint: number) =>
  completedOn(context, account, questionnaireSlugAt(account, timePoint)) !== undefined;

/**
 * For the study's control group, which has neither weeks nor a journal. The link leads to the list of questionnaires, not to the one that
 * has opened: when the notification is tapped, the user may have the full app, in which they must no longer answer it.
 */
const forStudy = (context: ServerContext, account: Account): Planned[] =>
  studyOpeningDays(context, account).flatMap((day, timePoint) =>
    hasAnswered(context, account, timePoint) ? [] : remind(day, DAYS_TO_ANSWER, 'dashboard'),
  );

/** For the programme's weeks: reminders of open questionnaires, the beginning of each new week, and the end. */
function forWeeks(context: ServerContext, account: Account, firstDay: string): Planned[] {
  if (hasCourses(account)) {
    return []; // The weeks are paused during a flare-up and the time after it.
  }
  const opensOn = (timePoint: number) => questionnaireOpeningDay(context, account, timePoint, firstDay);
  const linkTo = (timePoint: number) => `questionnaire/${questionnaireSlugAt(account, timePoint)}`;
  const startOf = (week: number) => ({ day: later(firstDay, (week - 1) * 7), time: '09:00' });

  const isAsked = !hasLeftControlGroup(account);
  const unanswered = isAsked ? [1, 2, 3].filter((timePoint) => !hasAnswered(context, account, timePoint)) : [];
  const seenWeek = Math.max(lastWelcomedWeek(context, account), 1);
  const newWeeks = Array.from({ length: WEEKS - seenWeek }, (_, index) => seenWeek + 1 + index);
  const end = startOf(WEEKS + 1);
  // The last questionnaire opens later when an earlier one was answered late. The earlier one also shows what has changed.
  const newest = opensOn(3) <= end.day ? 3 : hasAnswered(context, account, 2) ? 2 : 1;
  return [
    ...unanswered.flatMap((timePoint) => remind(opensOn(timePoint), DAYS_TO_ANSWER, linkTo(timePoint))),
    ...newWeeks.map((week): Planned => ({ type: 'new_content', ...startOf(week), link: 'program', count: week })),
    { type: 'end_of_program', ...end, ...(isAsked ? { link: linkTo(newest) } : { link: 'program', body: endWithoutQuestionnaire }) },
  ];
}

/** For users with a programme: the disease activity check, and the entry questionnaire or, once it is answered, the weeks. */
function forProgramme(context: ServerContext, account: Account, signedUp: string): Planned[] {
  const [firstDay, check] = [adjustedProgrammeStart(context, account), plannedCheck(context, account)];
  const begin = () => {
    if (hasAnswered(context, account, 0)) {
      return []; // for the study's control group, the weeks begin only when the full app is opened
    }
    const since = dayIn(timeZoneOf(account), Date.parse(fullAppSince(context, account) ?? signedUp));
    return remind(since, DAYS_TO_BEGIN, `questionnaire/${questionnaireSlugAt(account, 0)}`);
  };
  return [...(check ? remind(check, DAYS_TO_ANSWER, 'check') : []), ...(firstDay ? forWeeks(context, account, firstDay) : begin())];
}

/** The kinds of notification that the user can get. */
export const kindsFor = (account: Account): readonly Kind[] =>
  isInControlGroup(account) ? ['questionnaire_reminder'] : (Object.keys(kinds) as Kind[]);

/** The notifications that are planned as of now. The app leaves out the kinds that the user has switched off. */
export function planNotifications(context: ServerContext, account: Account, language: Language) {
  const signedUp = account.metadata.onboardingDoneOnDate;
  if (!signedUp) {
    return [];
  }
  const today = todayOf(context, account);
  const planned = isInControlGroup(account)
    ? forStudy(context, account)
    : [...forStreak(context, account), ...forProgramme(context, account, signedUp)].filter(({ day }) => day <= later(today, DAYS_AHEAD));
  const all = planned.filter(({ day }) => day >= today);
  // One reminder a day is enough: a second one would have the same text.
  const isFirst = ({ type, day }: Planned, index: number) => all.findIndex((one) => one.type === type && one.day === day) === index;
  return all.filter(isFirst).map(({ type, day, time, link, count = 0, body }) => {
    const texts = kinds[type][language];
    return {
      id: `${type}-${link}-${day}`,
      schedule_at: `${day}T${time}:00`,
      title: texts.title,
      body: body?.[language] ?? texts.body(count),
      deep_link: `kelvo://${link}`,
      type,
    };
  });
}
