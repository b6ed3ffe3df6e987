import { type Stored } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { type WithAccountInfo } from '../../Account';
import { Button } from '../../UI/buttons';
import { resizedCloudinaryImage } from '../../UI/pictures';
import { Text } from '../../UI/text';
import { isFoodItemInFavoritesSelector } from '../articlesSelectors';
import { AllergenChip, CrossAllergenChip } from './Chip';
import { FavoriteButton } from './FavoriteButton';
import { FoodItemLabel, type FoodRating } from './FoodItemLabel';
import { useAllergyWarnings } from './useAllergyWarnings';

interface FoodItemProps extends FoodRating {
  food: Stored<'FoodItemSchema'>;
  /** Of what the list says about the food. */
  foodListItemId: string;
  onPress: (id: number, foodListItemId: string) => void;
}

const PICTURE = 40;

export const FoodItem = memo(function FoodItem({ food, foodListItemId, onPress, ...rating }: FoodItemProps) {
  const { id, image } = food;
  const name = food.name ?? '';
  const { colors } = getTheme();
  const { isAllergen, isCrossAllergen } = useAllergyWarnings(food);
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
        <Image
          accessibilityLabel="" // the name stands beside it
          source={image ? resizedCloudinaryImage({ url: image, width: PICTURE }) : undefined}
          style={[styles.picture, { backgroundColor: image ? colors.ice : colors.skeleton }]}
        />
        <View style={styles.texts}>
          <Text style={[styles.name, { color: colors.dusk }]}>{name}</Text>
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1 },
  food: { flex: 1, flexDirection: 'row', justifyContent: 'flex-start', gap: 12, paddingVertical: 8, paddingLeft: 16 },
  picture: { width: PICTURE, height: PICTURE, borderRadius: PICTURE / 2 },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 14, lineHeight: 18 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 4 },
});
