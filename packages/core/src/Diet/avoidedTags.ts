import { type RecipeFilterCategories } from '../Api';

/** The food tags that the user must not eat: the options of these two filters have their ids. */
export const avoidedTags = ({ Allergies = [], Intolerances = [] }: RecipeFilterCategories): ReadonlySet<number> =>
  new Set([...Allergies, ...Intolerances].flatMap(({ id, is_active, is_locked }) => (is_active || is_locked ? id : [])));
