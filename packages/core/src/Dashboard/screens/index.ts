export { AchievementsScreen } from './AchievementsScreen';
export { FoodInsightsSettings } from './FoodInsightsSettings';
