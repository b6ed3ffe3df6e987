// The FODMAP list of an article, with its own filters. Neighbours: Recipe (single foods), Features/PersonalizedRecipes (dishes),
// FoodDatabase (brings the foods) and Diet (what the user must not eat).
export { foodListEpics } from './foodListEpics';
