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
import { getCurrentRoute, isSignInComplete, navigationRef, ScreenNames } from '../../Routes';
import { AlertBanner, type InAppAlert } from './AlertBanner';

/** Stands for `praiseFor` of the present state: before the alert is shown, another user may have signed in. */
const PRAISE = 'praise';
type News = InAppAlert | typeof PRAISE;

/** The alert about the next pending achievement. */
function praiseFor({ pendingAchievementNotifications }: NotificationsState, formatMessage: FormatMessage): InAppAlert | undefined {
  const [achievement = ''] = pendingAchievementNotifications;
  const heading = categoryFromAchievementId(achievement);
  const announcement = achievementNotificationMessageFromAchievementId(achievement);
  return heading && announcement && { type: 'success', title: formatMessage(heading), message: formatMessage(announcement) };
}

/** The alert for a change of the slice, `undefined` when the change needs none. Of several changes at once, only the first counts. */
function newsIn(state: NotificationsState, previous: NotificationsState, formatMessage: FormatMessage): News | undefined {
  const isNew = (field: keyof NotificationsState) => state[field] && state[field] !== previous[field];
  const { commonNotification: notice } = state;
  if (isNew('pendingAchievementNotifications') && praiseFor(state, formatMessage)) {
    return PRAISE;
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

/**
 * Achievements wait while the user is recording an entry, because the alert would cover buttons, and the user may be feeling unwell. Until
 * the user has signed in, somebody else may be holding the device.
 */
const mustHoldPraise = () => !isSignInComplete() || getCurrentRoute()?.name === ScreenNames.TrackingModal;
const onNavigation = (listener: () => void) => navigationRef.addListener('state', listener);

/** Rendered once, above all screens: shows alerts for saved entries, favourites and achievements, one after the other. */
export function AchievementNotifications() {
  const dispatch = useDispatch();
  const formatMessage = useFormatMessage();
  const state = useSelector(({ notifications }: WithNotifications) => notifications);
  // Achievements that are pending at the start count as new: the app was closed before they were announced.
  const previous = useRef<NotificationsState>({ ...state, pendingAchievementNotifications: [] });
  const [queue, setQueue] = useState<readonly { id: number; news: News }[]>([]);
  const lastId = useRef(0);
  const holdsPraise = useSyncExternalStore(onNavigation, mustHoldPraise);
  const praise = holdsPraise ? undefined : praiseFor(state, formatMessage);
  const next = queue.find(({ news }) => news !== PRAISE || praise);
  const alert = next?.news === PRAISE ? praise : next?.news;

  useEffect(() => {
    const news = newsIn(state, previous.current, formatMessage);
    previous.current = state;
    if (news) {
      const id = (lastId.current += 1);
      // An achievement stays pending in the slice until its alert closes. A further achievement must not announce it a second time.
      setQueue((waiting) => (news === PRAISE && waiting.some((one) => one.news === PRAISE) ? waiting : [...waiting, { id, news }]));
    }
  }, [state, formatMessage]);

  if (!next || !alert) {
    return null;
  }
  const close = () => {
    setQueue((waiting) => waiting.filter(({ id }) => id !== next.id));
    if (next.news === PRAISE) {
      dispatch(shiftAchievementsNotificationActionCreator());
    }
  };
  return <AlertBanner key={next.id} alert={alert} onClosed={close} />;
}
