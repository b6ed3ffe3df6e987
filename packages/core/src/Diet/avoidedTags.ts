import { type RecipeFilterCategories } from '../Api';

/** The ids of the food tags that the user must not eat. The options of these two recipe filters use the ids of the tags. */
export const avoidedTags = ({ Allergies = [], Intolerances = [] }: RecipeFilterCategories): ReadonlySet<number> =>
  new Set([...Allergies, ...Intolerances].flatMap(({ id, is_active, is_locked }) => (is_active || is_locked ? id : [])));
