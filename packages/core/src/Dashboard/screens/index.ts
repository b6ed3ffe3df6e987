export { AchievementsScreen } from './AchievementsScreen';
export { FoodInsightsSettings } from './FoodInsightsSettings';
export { ProfileSoFar } from './ProfileSoFar';
