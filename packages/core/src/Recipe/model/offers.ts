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

/**
 * Foods that some brands make with allergens, and the tags of these allergens, which the foods themselves don't have. Their descriptions
 * advise to read the label, but a list of substitutes doesn't show them.
 */
const ALLERGENS_ON_LABEL: Readonly<Record<number, readonly number[]>> = {
  1402: [3, 4, 7, 14], // gluten-free bread: milk, egg, soy, lupin
  1403: [3, 4, 7, 14], // gluten-free rolls
  1415: [1, 2], // corn tortillas: gluten, wheat
  1418: [1, 2, 3], // buckwheat pancakes: gluten, wheat, milk
  1906: [6], // Bologna sausage: tree nuts
  2014: [38], // prawns: sulphites
  2111: [6], // pumpkin seeds
  2112: [6], // sunflower seeds
  2408: [8], // olive tapenade: fish
  2501: [3, 6], // dark chocolate
  2504: [3], // boiled sweets
  2619: [11], // tomato juice: celery
  3590: [3, 7], // margarine
};

/** The substitutes of a food that the user tolerates. None of them contains an allergen of the user, whatever the brand. */
export const substitutesOf = ({ substitutes }: Pick<FoodItemSchema, 'substitutes'>, avoided: AvoidedTags): FoodItemSchema[] =>
  substitutes.flatMap((id) => {
    const stored = getFoodItemById(id);
    const isSafe = stored && isTolerated(stored, avoided) && !ALLERGENS_ON_LABEL[id]?.some((tag) => avoided.has(tag));
    return isSafe ? [mapRealmFoodItemSchemaToFoodItem(stored)] : [];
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
