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
import { inBackground } from './setReminders';

type Work = Parameters<typeof inBackground>[0];

const after =
  (creator: { match(action: AppAction): boolean }, work: Work): AppEpic =>
  (actions) =>
    actions.pipe(
      on(creator),
      mergeMap(() => inBackground(work)),
      ignoreElements(),
    );

/** In the morning the phone was told to remind him of a day that is full by now. Tomorrow's reminder stays. */
const fullDayEpic: AppEpic = (actions) =>
  actions.pipe(
    on(setStreakLengthActionCreator),
    filter(({ payload }) => payload.today),
    mergeMap(() => {
      const today = getChangeOverTimeForDate(now());
      const tomorrow = new Date(today).setDate(today.getDate() + 1);
      return inBackground(({ cancelKind }) => cancelKind('streak_reminder', tomorrow));
    }),
    ignoreElements(),
  );

export const localNotificationsEpics: readonly AppEpic[] = [
  after(appOpened, ({ startNotifications }) => startNotifications()),
  after(userChanged, ({ changeHands }) => changeHands()),
  after(authenticateSuccess, ({ startForUser }) => startForUser()),
  // A smart reminder would else ring minutes after an entry.
  fullDayEpic,
  after(saveTrackingDataSuccessActionCreator, ({ placeReminders }) => placeReminders()),
];
