import { type Belongings } from '../Effects';
import { type WithDashboard } from './dashboardSlice';
import { getAllAchievementIds } from './model/achievements';
import { type WithNotifications } from './notificationsSlice';

export const dashboardBelongings: Belongings<WithDashboard & WithNotifications> = {
  records: { Feedback: 'isSent == false', Activity: false },
  slices: {
    // The insights come back from the server.
    dashboard: ['foodInsightsOptions'],
    notifications: ['completedAchievements', 'pendingAchievementNotifications'],
  },
  keys: getAllAchievementIds(),
};
