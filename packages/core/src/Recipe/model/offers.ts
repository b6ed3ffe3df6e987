import {
  type FoodItemSchema,
  getFoodItemById,
  localDatabase,
  mapRealmFoodItemSchemaToFoodItem,
  mapRealmRecipeToRecipe,
} from '@kelvo/database';

type AvoidedTags = ReadonlySet<number>;

const isTolerated = ({ tags }: { tags: readonly { id: number }[] }, avoided: AvoidedTags): boolean =>
  !tags.some(({ id }) => avoided.has(id));

/** The names of what the user must avoid in a food. */
export const avoidedIn = ({ tags }: Pick<FoodItemSchema, 'tags'>, avoided: AvoidedTags): string[] =>
  tags.filter(({ id }) => avoided.has(id)).map(({ name }) => name ?? '');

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
