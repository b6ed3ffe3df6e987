/*
 * Lists the ingredients of a recipe under a title line that also shows the portions. Each
 * ingredient becomes a row, and a row with a food item is a button that hands its whole ingredient
 * to the parent's callback. Nothing is loaded or stored here, so opening the ingredient is up to
 * the parent.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type RecipeIngredient } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { Icon } from '../../../../UI/icons';
import { Text } from '../../../../UI/text';

interface IngredientListProps {
  ingredients: readonly RecipeIngredient[];
  /**
   * Shown as it is, so it must already be formatted and translated.
   */
  portions: string;
  /**
   * Called only with ingredients whose `foodItem` is not null.
   */
  onIngredientPress: (ingredient: RecipeIngredient) => void;
}

export function IngredientList({ ingredients, portions, onIngredientPress }: IngredientListProps) {
  const formatMessage = useFormatMessage();
  return (
    <View style={styles.list}>
      <View style={styles.title}>
        <Text type="header4" style={styles.titleText}>
          {formatMessage({ id: 'recipe.detailScreen.ingredients', defaultMessage: 'Ingredients' })}
        </Text>
        <Text>{portions}</Text>
      </View>
      {ingredients.map((ingredient, index) => (
        <IngredientListItem key={ingredient.id} ingredient={ingredient} isFirst={index === 0} onPress={onIngredientPress} />
      ))}
    </View>
  );
}

interface IngredientListItemProps {
  ingredient: RecipeIngredient;
  isFirst: boolean;
  onPress: (ingredient: RecipeIngredient) => void;
}

/** The user can open an ingredient only if it is in the food database. */
function IngredientListItem({ ingredient, isFirst, onPress }: IngredientListItemProps) {
  const { colors } = getTheme();
  // The line belongs to the top of a row and the first row has none, so three ingredients get two
  // lines, with none above the first or below the last.
  const row = [styles.row, !isFirst && { borderTopWidth: 1, borderColor: colors.lightGrey }];
  const name = <Text style={[styles.name, { color: colors.darkGrey }]}>{ingredient.name}</Text>;
  // Only null gives the plain row. Both variants share `row`, so names line up whether or not
  // there is a chevron.
  return ingredient.foodItem === null ? (
    <View style={row}>{name}</View>
  ) : (
    <Button
      testID="recipe_ingredient"
      onPress={() => {
        onPress(ingredient);
      }}
      style={row}
    >
      {name}
      <Icon name="chevronRight" size={20} color={colors.primary} />
    </Button>
  );
}

const styles = StyleSheet.create({
  list: { marginBottom: 24 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16, marginBottom: 8 },
  titleText: { flexShrink: 1 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', gap: 8, paddingVertical: 10 },
  name: { flex: 1 },
});
