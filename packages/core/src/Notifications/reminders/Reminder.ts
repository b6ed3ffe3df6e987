import { copyReminder, localDatabase, ReminderSchema, type Stored } from '@kelvo/database';
import { now, nowMs } from '@kelvo/platform/clock';
import { uuid1 } from '@kelvo/platform/cryptography';

import { type MessageDescriptor, type MessageId } from '../../Language';

/** A smart reminder is skipped for this long after an entry. */
export const SILENCE_MS = 2 * 3_600_000;
const MOST_TIMES = 3;
const LONGEST_AHEAD_MS = 21 * 24 * 3_600_000;

const predefined = [
  { key: 'reminders.default.goodMorningTrackYourBreakfastNow', hour: 10 },
  { key: 'reminders.default.trackYourLunch', hour: 14 },
  { key: 'reminders.default.trackYourDinner', hour: 21 },
] as const;

/** For time pickers and formatting. The fixed day has no clock change: on the day when summer time begins, 02:30 would become 03:30. */
export const timeOfDay = (hour: number, minute: number): Date => new Date(2024, 0, 1, hour, minute);

/** The weekday of the date, 0 for Monday. */
const weekdayOf = (date: Date) => (date.getDay() + 6) % 7;

/** A time of day on certain weekdays. Reminders exist on this device only. Copy a database record to a `Reminder` before changing it. */
export class Reminder {
  static readonly schema = ReminderSchema;
  /** In the order of the bits of `activeOnWeekdays`. The ids are also the message ids of the days' names. */
  static readonly weekday_names = [
    { id: '_common.mon.Normal' },
    { id: '_common.tue.Normal' },
    { id: '_common.wed.Normal' },
    { id: '_common.thu.Normal' },
    { id: '_common.fri.Normal' },
    { id: '_common.sat.Normal' },
    { id: '_common.sun.Normal' },
  ] as const satisfies readonly { id: MessageId }[];

  realmIdString = uuid1();
  hour?: number | null;
  minute?: number | null;
  /** The message id of a default reminder's name, which follows the app's language. */
  reminderDefaultNameKey?: string | null;
  /** The name that the user typed. Overrides `reminderDefaultNameKey`. */
  reminderName?: string | null;
  isActive?: boolean | null;
  activeOnWeekdays?: number | null;
  /** Whether the reminder is skipped when the user has made an entry shortly before. */
  isSmartReminder?: boolean | null;
  isDeleted = false;

  getLocalisedName(): string | MessageDescriptor {
    const { reminderName, reminderDefaultNameKey: id } = this;
    return reminderName || (id ? { id, defaultMessage: '' } : { id: 'reminders.unnamed' });
  }

  setActiveWeekdaysByIntlId(ids: readonly string[]): void {
    this.activeOnWeekdays = Reminder.weekday_names.reduce((mask, { id }, day) => (ids.includes(id) ? mask | (1 << day) : mask), 0);
  }

  activeOnWeekdayIntlObject() {
    return Reminder.weekday_names.filter((_name, day) => this.isActiveOn(day));
  }

  setTimeFromDate(date: Date): void {
    this.hour = date.getHours();
    this.minute = date.getMinutes();
  }

  isActiveOn(day: number): boolean {
    return ((this.activeOnWeekdays ?? 0) & (1 << day)) !== 0;
  }

  /** At most three times, within three weeks. The local time of day stays the same when summer time begins or ends. */
  nextTimesActive(lastTracking?: Date | null): Date[] {
    const today = now();
    const on = (days: number) =>
      new Date(
        today.getFullYear(),
        today.getMonth(),
        today.getDate() + days,
        this.hour ?? today.getHours(),
        this.minute ?? today.getMinutes(),
      );
    const isSoonAfterTracking = (date: Date) =>
      !!this.isSmartReminder && !!lastTracking && date.getTime() - lastTracking.getTime() < SILENCE_MS;

    let day = on(0).getTime() > nowMs() ? 0 : 1;
    if (isSoonAfterTracking(on(day))) {
      day += 1;
    }
    const times: Date[] = [];
    for (; on(day).getTime() - nowMs() <= LONGEST_AHEAD_MS && times.length < MOST_TIMES; day += 1) {
      const date = on(day);
      if (this.isActiveOn(weekdayOf(date))) {
        times.push(date);
      }
    }
    return times;
  }

  /** Creates the reminders for breakfast, lunch and dinner, switched off. One that the user has deleted is not created again. */
  static createDefaultReminders(): void {
    const known = localDatabase.objects('Reminder');
    const missing = predefined.filter(({ key }) => known.filtered('reminderDefaultNameKey == $0', key).length === 0);
    if (missing.length === 0) {
      return;
    }
    localDatabase.write(() => {
      for (const { key, hour } of missing) {
        const reminder = Object.assign(new Reminder(), {
          hour,
          minute: 0,
          reminderDefaultNameKey: key,
          isActive: false,
          isSmartReminder: true,
        });
        reminder.setActiveWeekdaysByIntlId(Reminder.weekday_names.map(({ id }) => id));
        localDatabase.create('Reminder', reminder);
      }
    });
  }
}

export const mapRealmReminderToReminder = (stored: Stored<'Reminder'>): Reminder => Object.assign(new Reminder(), copyReminder(stored));

const all = () => localDatabase.objects('Reminder');

export const getAllReminders = (): Reminder[] => all().map(mapRealmReminderToReminder);
export const getNonDeletedReminders = (): Reminder[] => all().filtered('isDeleted == false').map(mapRealmReminderToReminder);
export const getNonDeletedActiveReminders = (): Reminder[] =>
  all().filtered('isDeleted == false AND isActive == true').map(mapRealmReminderToReminder);
/** No screen uses this yet. @unread */
export const reminderIsActive = (): boolean => all().filtered('isActive == true').length > 0;
