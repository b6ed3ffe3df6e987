import { ignoreElements, mergeMap } from 'rxjs';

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

export const localNotificationsEpics: readonly AppEpic[] = [
  after(appOpened, ({ startNotifications }) => startNotifications()),
  after(userChanged, ({ changeHands }) => changeHands()),
  after(authenticateSuccess, ({ startForUser }) => startForUser()),
  // A smart reminder would else ring minutes after an entry.
  after(saveTrackingDataSuccessActionCreator, ({ placeReminders }) => placeReminders()),
];
