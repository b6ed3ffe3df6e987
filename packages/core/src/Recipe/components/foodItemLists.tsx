/*
 * Two rows for the page of a food: what can replace it, and which recipes use it. Both only add a
 * translated title and a test id to `ItemRow`, and pass the items on in the order they get them.
 * Neither checks for an empty list, which would leave a title above nothing, so the caller decides
 * whether to render them.
 */
import { type FoodItemSchema, type mapRealmRecipeToRecipe } from '@kelvo/database';
import { toTitleCase } from '@kelvo/app-config/texts';
import { type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { ItemRow } from './ItemRow';

interface SubstituteItemsFlatListProps {
  foods: readonly FoodItemSchema[];
  onFoodItemSubstituteCellPress: (foodItem: FoodItemSchema) => void;
  style?: ViewStyle;
}

export function SubstituteItemsFlatList({ foods, onFoodItemSubstituteCellPress, style }: SubstituteItemsFlatListProps) {
  const formatMessage = useFormatMessage();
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

/**
 * Derived from the mapper, so that a change to its result reaches the props here without a second
 * definition.
 */
type StoredRecipe = ReturnType<typeof mapRealmRecipeToRecipe>;

interface AssociatedRecipesFlatListProps {
  foodItem: FoodItemSchema;
  recipes: readonly StoredRecipe[];
  onAssociatedRecipeCellPress: (recipe: StoredRecipe) => void;
  style?: ViewStyle;
}

/**
 * `foodItem` serves only the title. The recipes must already be filtered for it.
 */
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
