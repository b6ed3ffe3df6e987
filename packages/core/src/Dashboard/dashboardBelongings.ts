/*
 * Declares which data behind the Home tab counts as the user's belongings: database records,
 * fields of three store slices, and storage keys. `satisfies` checks the constant against the
 * state types of those slices and still keeps its own narrow type.
 */
import { type Belongings } from '../Effects';
import { type WithActivities } from './activities/activitiesSlice';
import { type WithDashboard } from './dashboardSlice';
import { getAllAchievementIds } from './model/achievements';
import { type WithNotifications } from './notificationsSlice';

/**
 * A slice field that is missing here, such as `foodInsightsError` or `isFetchingFoodInsights`,
 * isn't covered, so a new field needs a decision about its entry. The achievement ids in `keys`
 * are read once, when this module loads.
 */
export const dashboardBelongings = {
  records: { Feedback: 'isSent == false', Activity: false },
  slices: {
    // The insights are `false` because the server can send them again.
    dashboard: {
      foodInsightsLastFetchedTimestamp: false,
      foodInsightsDaysToGo: false,
      foodInsightsDatesTracked: false,
      foodInsightsOptions: true,
      foodInsightsBest: false,
      foodInsightsWorst: false,
      isFetchingStressInsights: false,
      stressInsightsDaysToGo: false,
      stressPayload: false,
      isFetchingStoolInsights: false,
      stoolPayload: false,
      stepsPayload: false,
    },
    // `leftHealthAppNotificationOpen` and `externalUrl` aren't stored: the question before an external link must not survive a restart.
    notifications: {
      completedAchievements: true,
      pendingAchievementNotifications: true,
      commonNotification: false,
      lastTrackingNotificationTimestamp: false,
      lastFavouriteMealItemNotificationTimestamp: false,
      favoriteMealItemNotificationType: false,
    },
    activities: {
      fetchedOnboardingAndOngoingActivitesTimestamp: false,
      completedOnboardingActivitiesById: true,
      completedOngoingActivitiesById: true,
    },
  },
  keys: getAllAchievementIds(),
} satisfies Belongings<WithDashboard & WithNotifications & WithActivities>;
