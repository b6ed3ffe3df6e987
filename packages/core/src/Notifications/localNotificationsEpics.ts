import { getChangeOverTimeForDate } from '@kelvo/database';
import { now } from '@kelvo/platform/clock';
import { filter, ignoreElements, mergeMap } from 'rxjs';

import { setStreakLengthActionCreator } from '../Dashboard';
import {
  type AppAction,
  type AppEpic,
  appOpened,
  authenticateSuccess,
  on,
  saveTrackingDataSuccessActionCreator,
  userChanged,
} from '../Effects';
import { withNotificationCentre } from './setReminders';

type Work = Parameters<typeof withNotificationCentre>[0];

const after =
  (creator: { match(action: AppAction): boolean }, work: Work): AppEpic =>
  (actions) =>
    actions.pipe(
      on(creator),
      mergeMap(() => withNotificationCentre(work)),
      ignoreElements(),
    );

/** Cancels today's streak reminder, which was scheduled earlier, as soon as today counts for the streak. Tomorrow's reminder stays. */
const fullDayEpic: AppEpic = (actions) =>
  actions.pipe(
    on(setStreakLengthActionCreator),
    filter(({ payload }) => payload.today),
    mergeMap(() => {
      const today = getChangeOverTimeForDate(now());
      const tomorrow = new Date(today).setDate(today.getDate() + 1);
      return withNotificationCentre(({ cancelNotificationsOfType }) => cancelNotificationsOfType('streak_reminder', tomorrow));
    }),
    ignoreElements(),
  );

export const localNotificationsEpics: readonly AppEpic[] = [
  after(appOpened, ({ startNotifications }) => startNotifications()),
  after(userChanged, ({ resetNotifications }) => resetNotifications()),
  after(authenticateSuccess, ({ startForUser }) => startForUser()),
  fullDayEpic,
  // Placed again after each entry: otherwise a smart reminder could appear minutes after the entry.
  after(saveTrackingDataSuccessActionCreator, ({ scheduleReminders }) => scheduleReminders()),
];
