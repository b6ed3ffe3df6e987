export { AchievementsScreen } from './AchievementsScreen';
export { DashboardScreen } from './DashboardScreen';
export { FoodInsightsSettings } from './FoodInsightsSettings';
