// The FODMAP list of an article, with its own filters. Related features: Recipe (single foods), Features/PersonalizedRecipes (dishes),
// FoodDatabase (downloads the foods) and Diet (what the user must not eat).
export { foodListEpics } from './foodListEpics';
