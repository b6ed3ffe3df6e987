// What the user must not eat, and whether he is in a flare-up. Every list of foods or dishes stands behind it: Recipe (single foods),
// PersonalizedRecipes (dishes), Articles/foodLists (the FODMAP list) and the recipes of articles. FoodDatabase brings the foods.
export { avoidedTags } from './avoidedTags';
export { diet, dietAsked, type DietState, dietChanged, type WithDiet } from './dietSlice';
export { dietEpics } from './dietEpics';
export { type Diet, useDiet } from './useDiet';
export { useDietChange } from './useDietChange';
export { useTolerance } from './useTolerance';
