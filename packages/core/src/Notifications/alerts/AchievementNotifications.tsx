import { useEffect, useRef, useState, useSyncExternalStore } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import {
  achievementNotificationMessageFromAchievementId,
  categoryFromAchievementId,
  type NotificationsState,
  shiftAchievementsNotificationActionCreator,
  type WithNotifications,
} from '../../Dashboard';
import { type FormatMessage, useFormatMessage } from '../../Language';
import { getCurrentRoute, navigationRef, ScreenNames } from '../../Routes';
import { AlertBanner, type InAppAlert } from './AlertBanner';

interface News extends InAppAlert {
  isAchievement?: true;
}

/** The alert for a change of the slice, `undefined` when the change needs none. Of several changes at once, only the first counts. */
function newsIn(state: NotificationsState, previous: NotificationsState, formatMessage: FormatMessage): News | undefined {
  const isNew = (field: keyof NotificationsState) => state[field] && state[field] !== previous[field];
  const [achievement] = state.pendingAchievementNotifications;
  const heading = categoryFromAchievementId(achievement ?? '');
  const announcement = achievementNotificationMessageFromAchievementId(achievement ?? '');
  const { commonNotification: notice } = state;
  if (isNew('pendingAchievementNotifications') && heading && announcement) {
    return { type: 'success', title: formatMessage(heading), message: formatMessage(announcement), isAchievement: true };
  }
  if (isNew('lastFavouriteMealItemNotificationTimestamp')) {
    const isChanged = state.favoriteMealItemNotificationType === 'update';
    return {
      type: 'info',
      title: formatMessage({ id: isChanged ? 'tracking.notification.mealWasUpdated' : 'tracking.notification.favouriteMealAdded' }),
      message: formatMessage({
        id: isChanged ? 'tracking.notification.mealWasUpdated' : 'tracking.notification.mealAddedToYourFavourites',
      }),
    };
  }
  if (isNew('lastTrackingNotificationTimestamp')) {
    return {
      type: 'info',
      title: formatMessage({ id: 'tracking.notification.Tracking' }),
      message: formatMessage({ id: 'tracking.notification.newTrackingAdded' }),
    };
  }
  if (notice?.title && notice.message && notice.trackingTimestamp !== previous.commonNotification?.trackingTimestamp) {
    return { type: notice.alertType, title: notice.title, message: notice.message };
  }
  return undefined;
}

const isRecording = () => getCurrentRoute()?.name === ScreenNames.TrackingModal;
const onNavigation = (listener: () => void) => navigationRef.addListener('state', listener);

/** Rendered once, above all screens: shows alerts for saved entries, favourites and achievements, one after the other. */
export function AchievementNotifications() {
  const dispatch = useDispatch();
  const formatMessage = useFormatMessage();
  const state = useSelector(({ notifications }: WithNotifications) => notifications);
  const previous = useRef(state);
  const [queue, setQueue] = useState<readonly (News & { id: number })[]>([]);
  const lastId = useRef(0);
  // Achievements wait while the user is recording an entry: the alert would cover buttons, and the user may be feeling unwell.
  const holdsPraise = useSyncExternalStore(onNavigation, isRecording);
  const alert = queue.find(({ isAchievement }) => !isAchievement || !holdsPraise);

  useEffect(() => {
    const news = newsIn(state, previous.current, formatMessage);
    previous.current = state;
    if (news) {
      const id = (lastId.current += 1);
      // An achievement stays pending in the slice until its alert closes. A further achievement must not announce it a second time.
      setQueue((waiting) =>
        news.isAchievement && waiting.some(({ isAchievement }) => isAchievement) ? waiting : [...waiting, { ...news, id }],
      );
    }
  }, [state, formatMessage]);

  if (!alert) {
    return null;
  }
  const close = () => {
    setQueue((waiting) => waiting.filter(({ id }) => id !== alert.id));
    if (alert.isAchievement) {
      dispatch(shiftAchievementsNotificationActionCreator());
    }
  };
  return <AlertBanner key={alert.id} alert={alert} onClosed={close} />;
}
