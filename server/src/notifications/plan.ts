import { DAILY_GOAL, FOOD_WEIGHT } from '@kelvo/database/kinds';

import { DAY_MS, dayIn, journalDayIn, later, zoneOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type Language } from '../http/language';
import { hasCourses, isInControlGroup, openQuestionnaires, WEEKS } from '../programmes';
import { questionnaireAt } from '../questionnaires';
import { type Entry } from '../tracking';
import { kinds, type Kind } from './texts';

const DAYS_AHEAD = 14;
/** The days of the reminders, counted from the day on which a questionnaire or check opens. */
const DAYS_TO_ANSWER = [0, 3, 7];
/** The days of the reminders to begin the programme with the entry questionnaire, counted from the sign-up. */
const DAYS_TO_BEGIN = [1, 3, 7, 14, 21, 28];

interface PlannedItem {
  id: string;
  /** Local time without a time zone: the notification comes at this time of day wherever the user is. */
  schedule_at: string;
  title: string;
  body: string;
  deep_link: string;
  type: Kind;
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
function streakUntil(now: Date, zone: string, entriesSince: Situation['entriesSince']) {
  const journalDay = journalDayIn(zone, now.getTime());
  for (let days = 30; ; days *= 4) {
    const weights = weightsOf(entriesSince(new Date(now.getTime() - days * DAY_MS)), zone);
    const streak = streakBefore(journalDay, weights);
    if (streak < days - 2) {
      return { journalDay, streak, isFullToday: (weights.get(journalDay) ?? 0) >= DAILY_GOAL };
    }
  }
}

interface Situation {
  /** The questionnaires after 4, 8 and 12 weeks are the time points 1 to 3. */
  hasAnswered: (timePoint: number) => boolean;
  opensOn: (timePoint: number, firstDay: string) => string;
  /** The journal entries since this moment, without deleted ones. */
  entriesSince: (moment: Date) => readonly Entry[];
  /** The day from which the weeks are counted; `undefined` until the entry questionnaire is answered. */
  firstDay: string | undefined;
  /** The newest week to which the app has welcomed the user. */
  seenWeek: number;
  /** The day of the next disease activity check, which may be in the past; `undefined` when none is planned. */
  check: string | undefined;
  now: Date;
}

/** The notifications for the next two weeks, as of now. The app leaves out the kinds that the user has switched off. */
export function planFor(
  account: Account,
  { entriesSince, firstDay, seenWeek, hasAnswered, opensOn, check, now }: Situation,
  language: Language,
): PlannedItem[] {
  if (!account.metadata.onboardingDoneOnDate) {
    return [];
  }
  const zone = zoneOf(account);
  const today = dayIn(zone, now.getTime());
  const items: PlannedItem[] = [];
  const plan = (type: Kind, day: string, time: string, link: string, count = 0) => {
    const { title, body } = kinds[type][language];
    items.push({
      id: `${type}-${link}-${day}`,
      schedule_at: `${day}T${time}:00`,
      title,
      body: body(count),
      deep_link: `kelvo://${link}`,
      type,
    });
  };

  const { journalDay, streak, isFullToday } = streakUntil(now, zone, entriesSince);
  if (isFullToday) {
    plan('streak_reminder', later(journalDay, 1), '19:30', 'tracking', streak + 1);
  } else if (streak > 0) {
    plan('streak_reminder', journalDay, '19:30', 'tracking', streak);
  }

  if (isInControlGroup(account)) {
    const opens = (day: string) => openQuestionnaires(account, new Date(`${day}T23:59:59Z`));
    for (let ahead = 1; ahead <= DAYS_AHEAD; ahead += 1) {
      const day = later(today, ahead);
      if (opens(day) > opens(later(day, -1))) {
        plan('questionnaire_reminder', later(day, 1), '09:00', 'dashboard');
      }
    }
    return items;
  }
  /** Plans reminders for these days after `since`. Counted from today, a user who opens the app daily would get one every day. */
  const remind = (since: string, days: readonly number[], link: string) => {
    for (const day of days.map((passed) => later(since, passed))) {
      // One reminder a day is enough: a second one would have the same text.
      const hasOne = items.some((item) => item.type === 'questionnaire_reminder' && item.schedule_at.startsWith(day));
      if (!hasOne && day >= today && day <= later(today, DAYS_AHEAD)) {
        plan('questionnaire_reminder', day, '10:00', link);
      }
    }
  };
  if (check) {
    remind(check, DAYS_TO_ANSWER, 'check');
  }
  if (!firstDay) {
    remind(dayIn(zone, Date.parse(account.metadata.onboardingDoneOnDate)), DAYS_TO_BEGIN, `questionnaire/${questionnaireAt(account, 0)}`);
    return items;
  }
  if (hasCourses(account)) {
    return items; // The weeks are paused during a flare-up and the time after it.
  }
  for (const timePoint of [1, 2, 3]) {
    if (!hasAnswered(timePoint)) {
      remind(opensOn(timePoint, firstDay), DAYS_TO_ANSWER, `questionnaire/${questionnaireAt(account, timePoint)}`);
    }
  }
  for (let week = Math.max(seenWeek, 1) + 1; week <= WEEKS + 1; week += 1) {
    const day = later(firstDay, (week - 1) * 7);
    if (day >= today && day <= later(today, DAYS_AHEAD)) {
      if (week <= WEEKS) {
        plan('new_content', day, '09:00', 'program', week);
      } else {
        // The last questionnaire opens later when an earlier one was answered late. The earlier one also shows what has changed.
        const newest = opensOn(3, firstDay) <= day ? 3 : hasAnswered(2) ? 2 : 1;
        plan('end_of_program', day, '09:00', `questionnaire/${questionnaireAt(account, newest)}`);
      }
    }
  }
  return items;
}
