/*
 * Draws one row of the food list: thumbnail, name, rating, allergy chips and a favourite button.
 * The area that opens the food and the favourite button lie side by side, so marking a favourite
 * doesn't open the food. The rating is passed on to the label unchanged, the warnings come from a
 * hook and the favourite flag comes from the store.
 */
import { type Stored } from '@kelvo/database';
import { Thumbnail } from '@kelvo/platform/thumbnail';
import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { type WithAccountInfo } from '../../../Account';
import { Button } from '../../../UI/buttons';
import { resizedCloudinaryImage } from '../../../UI/pictures';
import { Text } from '../../../UI/text';
import { isFoodItemInFavoritesSelector } from '../../articlesSelectors';
import { AllergenChip, CrossAllergenChip } from './Chip';
import { FavoriteButton } from './FavoriteButton';
import { FoodItemLabel } from './FoodItemLabel';
import { type FoodRating } from '../model/foodRating';
import { useAllergyWarnings } from '../hooks/useAllergyWarnings';

interface FoodItemProps extends FoodRating {
  food: Stored<'FoodItemSchema'>;
  /** The `realmId` of the food's `ArticleFoodListItem`. */
  foodListItemId: string;
  /**
   * Gets both ids as arguments, so one function can serve all the rows.
   */
  onPress: (id: number, foodListItemId: string) => void;
}

/**
 * `FoodList` calculates positions from this number and doesn't measure the rows. The row must
 * therefore keep exactly this height, including its border of 1.
 */
export const FOOD_ITEM_HEIGHT = 64;
/**
 * Serves both as the drawn size and as the width that is requested for the resized image, so the
 * two stay in step.
 */
const PICTURE = 40;

/**
 * `memo` compares the props one by one. It saves work only if the caller passes a stable `onPress`
 * and the fields of the rating as separate values, not as a new object.
 */
export const FoodItem = memo(function FoodItem({ food, foodListItemId, onPress, ...rating }: FoodItemProps) {
  const { id, image } = food;
  const name = food.name ?? '';
  const { colors } = getTheme();
  const { isAllergen, isCrossAllergen } = useAllergyWarnings(food);
  // Each row selects its own flag, so a changed favourite re-renders the rows whose result differs
  // and not the whole list.
  const isFavorite = useSelector((state: WithAccountInfo) => isFoodItemInFavoritesSelector(state, id));
  return (
    <View style={[styles.row, { borderBottomColor: colors.ultraLightGrey }]}>
      <Button
        testID={`foodItem_${id}`}
        onPress={() => {
          onPress(id, foodListItemId);
        }}
        style={styles.food}
      >
        <Thumbnail
          source={image ? resizedCloudinaryImage({ url: image, width: PICTURE }) : undefined}
          size={PICTURE}
          color={image ? colors.ice : colors.skeleton}
        />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.name, { color: colors.dusk }]}>
            {name}
          </Text>
          <View style={styles.chips}>
            <FoodItemLabel {...rating} />
            {isAllergen && <AllergenChip />}
            {isCrossAllergen && <CrossAllergenChip />}
          </View>
        </View>
      </Button>
      <FavoriteButton id={id} isFavorite={isFavorite} name={name} />
    </View>
  );
});

/**
 * Chips that don't fit are cut off and don't wrap, because a second line of them would not fit
 * into the fixed height.
 */
const styles = StyleSheet.create({
  row: { height: FOOD_ITEM_HEIGHT, flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  food: { flex: 1, flexDirection: 'row', justifyContent: 'flex-start', alignSelf: 'stretch', gap: 12, paddingLeft: 16 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 14, lineHeight: 18 },
  chips: { flexDirection: 'row', gap: 4, overflow: 'hidden' },
});
