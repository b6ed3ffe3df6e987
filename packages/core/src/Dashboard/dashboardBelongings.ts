import { type Belongings } from '../Effects';
import { type WithActivities } from './activities/activitiesSlice';
import { type WithDashboard } from './dashboardSlice';
import { getAllAchievementIds } from './model/achievements';
import { type WithNotifications } from './notificationsSlice';

export const dashboardBelongings: Belongings<WithDashboard & WithNotifications & WithActivities> = {
  records: { Feedback: 'isSent == false', Activity: false },
  slices: {
    // The insights come back from the server.
    dashboard: ['foodInsightsOptions'],
    notifications: ['completedAchievements', 'pendingAchievementNotifications'],
    activities: ['completedOnboardingActivitiesById', 'completedOngoingActivitiesById'],
  },
  keys: getAllAchievementIds(),
};
