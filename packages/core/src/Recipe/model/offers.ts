import {
  type FoodItemSchema,
  getFoodItemById,
  localDatabase,
  mapRealmFoodItemSchemaToFoodItem,
  mapRealmRecipeToRecipe,
} from '@kelvo/database';

type AvoidedTags = ReadonlySet<number>;

interface Food {
  id: number;
  tags: readonly { id: number }[];
}

const isTolerated = ({ tags }: Pick<Food, 'tags'>, avoided: AvoidedTags): boolean => !tags.some(({ id }) => avoided.has(id));

/** The names of what the user must avoid in a food. */
export const avoidedIn = ({ tags }: Pick<FoodItemSchema, 'tags'>, avoided: AvoidedTags): string[] =>
  tags.filter(({ id }) => avoided.has(id)).map(({ name }) => name ?? '');

/** The tags mustard, caffeine, alcohol, carbonated, acidic, spicy and fatty. */
const HEARTBURN_TAGS: AvoidedTags = new Set([12, 41, 42, 43, 44, 45, 46]);
/** Foods such as mint and onions, which can cause heartburn although they have none of these tags. */
const HEARTBURN_FOODS = new Set([1029, 1030, 1032, 2308, 2324, 2326, 2604, 2997, 3206]);

/** Whether people with reflux usually tolerate a food. Must match the server's recipe filter for heartburn. */
export const suitsReflux = (food: Food): boolean => isTolerated(food, HEARTBURN_TAGS) && !HEARTBURN_FOODS.has(food.id);

/** The tags lactose, tree nuts, peanut, sesame and galactans. */
const ROUGH_TAGS: AvoidedTags = new Set([5, 6, 13, 31, 34]);

/** Whether a food is gentle enough for a flare-up. No recipe with one of these tags counts as gentle on the server, either. */
export const suitsFlareUp = (food: Food): boolean => suitsReflux(food) && isTolerated(food, ROUGH_TAGS);

/** The substitutes of a food that the user tolerates. */
export const substitutesOf = ({ substitutes }: Pick<FoodItemSchema, 'substitutes'>, avoided: AvoidedTags): FoodItemSchema[] =>
  substitutes.flatMap((id) => {
    const stored = getFoodItemById(id);
    return stored && isTolerated(stored, avoided) ? [mapRealmFoodItemSchemaToFoodItem(stored)] : [];
  });

/** The published recipes with this food and only tolerated ingredients. Stored recipes may be older than the user's allergy. */
export const recipesWith = ({ id }: Pick<FoodItemSchema, 'id'>, avoided: AvoidedTags) =>
  localDatabase
    .objects('Recipe')
    .filtered('published == true')
    .map(mapRealmRecipeToRecipe)
    .filter(({ ingredients }) => {
      const foods = ingredients.flatMap(({ foodItem }) => (typeof foodItem === 'number' ? foodItem : []));
      const isSafe = (food: number) => {
        const stored = getFoodItemById(food);
        return stored ? isTolerated(stored, avoided) : false;
      };
      return foods.includes(id) && foods.every(isSafe);
    });
