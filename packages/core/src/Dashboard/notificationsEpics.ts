import { localDatabase } from '@kelvo/database';
import { exhaustMap, filter, ignoreElements, map } from 'rxjs';

import { type AppEpic, authenticateSuccess, on, saveTrackingDataSuccessActionCreator } from '../Effects';
import { postFavouriteMealItemSuccessActionCreator } from '../Tracking';
import { updateLastFavouriteMealItemNotificationTimestamp, updateLastTrackingNotificationTimestamp } from './notificationsSlice';

const trackingNotificationEpic: AppEpic = (actions) =>
  actions.pipe(
    on(saveTrackingDataSuccessActionCreator),
    filter(({ trackingDataToPost }) => trackingDataToPost.some(({ deleted }) => !deleted)),
    map(() => updateLastTrackingNotificationTimestamp()),
  );

const favouriteMealItemNotificationEpic: AppEpic = (actions) =>
  actions.pipe(
    on(postFavouriteMealItemSuccessActionCreator),
    map(({ operation }) => operation),
    filter((operation) => operation !== 'delete'),
    map((operation) => updateLastFavouriteMealItemNotificationTimestamp(operation)),
  );

/** Sends ratings again that did not reach the server. Another sign-in during the request doesn't send them twice. */
const resendFeedbackEpic: AppEpic = (actions, _state, { server }) =>
  actions.pipe(
    on(authenticateSuccess),
    exhaustMap(async () => {
      const unsent = localDatabase
        .objects('Feedback')
        .filtered('isSent == false')
        .map(({ id, rating, message, isSent }) => ({ id, rating, message, isSent }));
      try {
        await Promise.all(unsent.map(server.postFeedback));
      } catch {
        return; // all of them wait for the next sign-in
      }
      for (const feedback of unsent) {
        localDatabase.write(() => localDatabase.create('Feedback', { ...feedback, isSent: true }, 'all'));
      }
    }),
    ignoreElements(),
  );

export const notificationsEpics: readonly AppEpic[] = [trackingNotificationEpic, favouriteMealItemNotificationEpic, resendFeedbackEpic];
