import { type Account } from '../accounts/accountTypes';
import { type Language } from '../http/language';
import { studyQuestionnaires } from '../programmes/studyQuestionnaires';
import { hasAnsweredEntry } from '../questionnaires';
import { type Entry } from '../tracking/journal';
import { kinds, type Kind } from './texts';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
const WEEKS = 12;
const DAYS_AHEAD = 14;
/** A journal day with less doesn't count for the streak. Meals weigh three times as much as other entries. */
const FULL_DAY = 14;
const DAY_STARTS_AT = 4;

interface PlannedItem {
  id: string;
  /** Without a zone: the user's own time of day, wherever he is. */
  schedule_at: string;
  title: string;
  body: string;
  deep_link: string;
  type: Kind;
}

/** The calendar day of a moment on the user's clocks, such as "2026-03-10". */
function dayIn(timeZone: string, moment: number): string {
  return new Intl.DateTimeFormat('sv-SE', { timeZone, dateStyle: 'short' }).format(moment);
}

const later = (day: string, days: number) => new Date(Date.parse(day) + days * DAY_MS).toISOString().slice(0, 10);

function zoneOf({ metadata }: Account): string {
  const zone = typeof metadata.timezone === 'string' ? metadata.timezone : '';
  try {
    return new Intl.DateTimeFormat('en', { timeZone: zone }).resolvedOptions().timeZone;
  } catch {
    return 'Europe/Berlin'; // where most users live
  }
}

/** How much was entered on each journal day, which ends at four in the morning. */
function weightsOf(entries: readonly Entry[], zone: string): Map<string, number> {
  const weights = new Map<string, number>();
  for (const { deleted, timestamptracking, trackingType } of entries) {
    const moment = Date.parse(timestamptracking);
    if (!deleted && !Number.isNaN(moment)) {
      const day = dayIn(zone, moment - DAY_STARTS_AT * HOUR_MS);
      weights.set(day, (weights.get(day) ?? 0) + (trackingType === 'food' ? 3 : 1));
    }
  }
  return weights;
}

/** Consecutive full days before the given one. */
function streakBefore(day: string, weights: ReadonlyMap<string, number>): number {
  let length = 0;
  while ((weights.get(later(day, -length - 1)) ?? 0) >= FULL_DAY) {
    length += 1;
  }
  return length;
}

/** What the user is told in the next two weeks, as things stand now. The app leaves out what he has switched off. */
export function planFor(account: Account, entries: readonly Entry[], now: Date, language: Language): PlannedItem[] {
  const joined = account.metadata.onboardingDoneOnDate;
  if (!joined) {
    return [];
  }
  const zone = zoneOf(account);
  const today = dayIn(zone, now.getTime());
  const items: PlannedItem[] = [];
  const plan = (type: Kind, day: string, time: string, link: string, count = 0) => {
    const { title, body } = kinds[type][language];
    items.push({ id: `${type}-${day}`, schedule_at: `${day}T${time}:00`, title, body: body(count), deep_link: `kelvo://${link}`, type });
  };

  const weights = weightsOf(entries, zone);
  const journalDay = dayIn(zone, now.getTime() - DAY_STARTS_AT * HOUR_MS);
  const streak = streakBefore(journalDay, weights);
  const isFullToday = (weights.get(journalDay) ?? 0) >= FULL_DAY;
  if (isFullToday) {
    plan('streak_reminder', later(journalDay, 1), '19:30', 'tracking', streak + 1);
  } else if (streak > 0) {
    plan('streak_reminder', journalDay, '19:30', 'tracking', streak);
  }

  const isInControlGroup = account.metadata.groups.some((group) => group.endsWith('control_group'));
  if (isInControlGroup) {
    const opens = (day: string) =>
      studyQuestionnaires(account, new Date(`${day}T23:59:59Z`), language).filter(({ active }) => active).length;
    for (let ahead = 1; ahead <= DAYS_AHEAD; ahead += 1) {
      const day = later(today, ahead);
      if (opens(day) > opens(later(day, -1))) {
        plan('questionnaire_reminder', later(day, 1), '09:00', 'dashboard');
      }
    }
    return items;
  }
  if (!hasAnsweredEntry(account)) {
    for (const ahead of [1, 3, 7]) {
      plan('questionnaire_reminder', later(today, ahead), '10:00', 'program');
    }
  }
  const firstDay = dayIn(zone, Date.parse(joined));
  for (let week = 2; week <= WEEKS + 1; week += 1) {
    const day = later(firstDay, (week - 1) * 7);
    if (day >= today && day <= later(today, DAYS_AHEAD)) {
      plan(week > WEEKS ? 'end_of_program' : 'new_content', day, '09:00', 'program', week);
    }
  }
  return items;
}
