// What the user must not eat, and whether they are in a flare-up. Every list of foods or dishes depends on it: Recipe (single foods),
// PersonalizedRecipes (dishes), Articles/foodLists (the FODMAP list) and the recipes of articles. FoodDatabase downloads the foods.
export { avoidedTags } from './avoidedTags';
export { AvoidedWarning } from './AvoidedWarning';
export { diet, dietCheckRequested, type DietState, dietChanged, type WithDiet } from './dietSlice';
export { dietEpics } from './dietEpics';
export { type Diet, useDiet } from './useDiet';
export { useDietChange } from './useDietChange';
export { useTolerance } from './useTolerance';
