import { type Stored } from '@kelvo/database';

/** A food with its rating, and copies of the properties that the search reads: reading the records for every letter would be too slow. */
export interface ListedFood {
  food: Stored<'FoodItemSchema'>;
  rating: Stored<'ArticleFoodListItem'>;
  name: string;
  label: string;
  groupId?: number;
  tagIds: readonly number[];
}

export interface FoodSelection {
  /** Ignored when `onlyFavorites` is true. */
  foodGroupId?: number | null;
  onlyFavorites: boolean;
  searchTerm: string;
}

/** What the user likes and what they must avoid. */
export interface FoodTaste {
  favoriteFoodItemIds: readonly number[];
  /** True: foods with this tag are hidden. */
  tagFilters: Readonly<Record<number, boolean>>;
}

/** The foods that have a rating, sorted by the rules of the language: "Bärlauch" comes before "Butter". */
export function sortedFoods(
  foods: readonly Stored<'FoodItemSchema'>[],
  ratings: readonly Stored<'ArticleFoodListItem'>[],
  language: string,
): ListedFood[] {
  const ratingById = new Map(ratings.map((rating) => [rating.id, rating]));
  const { compare } = new Intl.Collator(language);
  const byName = foods
    .flatMap((food) => {
      const rating = ratingById.get(food.id);
      return rating ? { food, rating, name: food.name ?? '' } : [];
    })
    .sort((a, b) => compare(a.name, b.name));
  return byName.map(({ food, rating, name }) => ({
    food,
    rating,
    name: name.toLowerCase(),
    label: rating.label,
    groupId: food.group?.id,
    tagIds: food.tags.map(({ id }) => id),
  }));
}

export function getQueriedFoodItems(
  foods: readonly ListedFood[],
  { foodGroupId, onlyFavorites, searchTerm }: FoodSelection,
  { favoriteFoodItemIds, tagFilters }: FoodTaste,
): ListedFood[] {
  const favorites = new Set(favoriteFoodItemIds);
  const hidden = new Set(Object.keys(tagFilters).flatMap((id) => (tagFilters[Number(id)] ? Number(id) : [])));
  const wanted = searchTerm.trim().toLowerCase(); // keyboards add a space after a suggested word
  return foods.filter(
    ({ food, name, groupId, tagIds }) =>
      (onlyFavorites ? favorites.has(food.id) : !foodGroupId || groupId === foodGroupId) &&
      name.includes(wanted) &&
      (hidden.size === 0 || !tagIds.some((id) => hidden.has(id))),
  );
}
