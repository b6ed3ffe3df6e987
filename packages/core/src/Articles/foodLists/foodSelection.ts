import { type Stored } from '@kelvo/database';

/** A food with what the list says about it. */
export interface ListedFood {
  food: Stored<'FoodItemSchema'>;
  rating: Stored<'ArticleFoodListItem'>;
}

export interface FoodSelection {
  /** Counts only where not just the favourites are wanted. */
  foodGroupId?: number | null;
  onlyFavorites: boolean;
  searchTerm: string;
  label?: string;
}

/** What the user likes and what he must avoid. */
export interface FoodTaste {
  favoriteFoodItemIds: readonly number[];
  /** True: foods with this tag are hidden. */
  tagFilters: Readonly<Record<number, boolean>>;
}

/** In the order of the language: "Bärlauch" comes before "Butter". */
export function sortedFoods(
  foods: readonly Stored<'FoodItemSchema'>[],
  ratings: readonly Stored<'ArticleFoodListItem'>[],
  language: string,
): ListedFood[] {
  const ratingById = new Map(ratings.map((rating) => [rating.id, rating]));
  const { compare } = new Intl.Collator(language);
  return foods
    .flatMap((food) => {
      const rating = ratingById.get(food.id);
      return rating ? { food, rating } : [];
    })
    .sort((a, b) => compare(a.food.name ?? '', b.food.name ?? ''));
}

export function getQueriedFoodItems(
  foods: readonly ListedFood[],
  { foodGroupId, onlyFavorites, searchTerm, label }: FoodSelection,
  { favoriteFoodItemIds, tagFilters }: FoodTaste,
): ListedFood[] {
  const favorites = new Set(favoriteFoodItemIds);
  const hidden = new Set(Object.keys(tagFilters).flatMap((id) => (tagFilters[Number(id)] ? Number(id) : [])));
  const wanted = searchTerm.toLowerCase();
  return foods.filter(
    ({ food, rating }) =>
      (!label || rating.label === label) &&
      (onlyFavorites ? favorites.has(food.id) : !foodGroupId || food.group?.id === foodGroupId) &&
      (food.name ?? '').toLowerCase().includes(wanted) &&
      (hidden.size === 0 || !food.tags.some(({ id }) => hidden.has(id))),
  );
}
