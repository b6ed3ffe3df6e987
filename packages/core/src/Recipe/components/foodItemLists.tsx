import {
  type FoodItemSchema,
  getFoodItemById,
  localDatabase,
  mapRealmFoodItemSchemaToFoodItem,
  mapRealmRecipeToRecipe,
} from '@kelvo/database';
import { toTitleCase } from '@kelvo/app-config/texts';
import { useState } from 'react';
import { type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { ItemRow } from './ItemRow';

interface SubstituteItemsFlatListProps {
  substituteIds: readonly number[];
  onFoodItemSubstituteCellPress: (foodItem: FoodItemSchema) => void;
  style?: ViewStyle;
}

const readFoods = (ids: readonly number[]) =>
  ids.flatMap((id) => {
    const stored = getFoodItemById(id);
    return stored ? [mapRealmFoodItemSchemaToFoodItem(stored)] : [];
  });

export function SubstituteItemsFlatList({ substituteIds, onFoodItemSubstituteCellPress, style }: SubstituteItemsFlatListProps) {
  const formatMessage = useFormatMessage();
  const [foods] = useState(() => readFoods(substituteIds));
  return (
    <ItemRow
      testID="food_substitutes"
      title={formatMessage({ id: 'recipe.foodItemDetailScreen.canBeReplacedWith', defaultMessage: 'Can be replaced with' })}
      items={foods}
      onPress={onFoodItemSubstituteCellPress}
      style={style}
    />
  );
}

type StoredRecipe = ReturnType<typeof mapRealmRecipeToRecipe>;

/** The published recipes on the device that need the food. */
export const storedRecipesWith = (foodId: number): StoredRecipe[] =>
  localDatabase
    .objects('Recipe')
    .filtered('published == true')
    .map(mapRealmRecipeToRecipe)
    .filter(({ ingredients }) => ingredients.some(({ foodItem }) => foodItem === foodId));

interface AssociatedRecipesFlatListProps {
  foodItem: FoodItemSchema;
  recipes: readonly StoredRecipe[];
  onAssociatedRecipeCellPress: (recipe: StoredRecipe) => void;
  style?: ViewStyle;
}

export function AssociatedRecipesFlatList({ foodItem, recipes, onAssociatedRecipeCellPress, style }: AssociatedRecipesFlatListProps) {
  const formatMessage = useFormatMessage();
  return (
    <ItemRow
      testID="food_recipes"
      title={formatMessage(
        { id: 'recipe.foodItemDetailScreen.otherRecipesInvolving', defaultMessage: 'Recipes involving {foodItemName}' },
        { foodItemName: toTitleCase(foodItem.name ?? '') },
      )}
      items={recipes}
      onPress={onAssociatedRecipeCellPress}
      style={style}
    />
  );
}
