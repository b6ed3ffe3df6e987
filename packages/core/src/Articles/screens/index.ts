export { ArticleDetailsScreen } from './ArticleDetailsScreen';
export { FoodDetailScreenV2 } from './FoodDetailScreenV2';
export { FoodListArticleScreen } from './FoodListArticleScreen';
export { FoodListFiltersV2Screen } from './FoodListFiltersV2Screen';
export { FoodListGroupsScreen } from './FoodListGroupsScreen';
export { FoodListV2Screen } from './FoodListV2Screen';
export { ResourcesScreen } from './ResourcesScreen';
