import { type MealItem, trackingIconFrom } from '@kelvo/database';
import { getMealItemImageFullPathForReading } from '@kelvo/database/photos';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { EncryptedImage } from '../../UI';
import { Chips } from './Chips';
import { EntryRow } from './EntryRow';

export function MealBody({ meal }: { meal: MealItem | undefined }) {
  const foods = meal ? [...meal.foodItemSchemas, ...meal.customFoodItems] : [];
  const chips = <Chips names={foods.map((food) => food.getLocalName())} />;
  const row = { icon: trackingIconFrom('food'), iconColor: getTheme().colors.darkGrey, text: meal?.name };
  if (!meal?.imagePath) {
    return <EntryRow {...row}>{chips}</EntryRow>;
  }
  return (
    <>
      <EntryRow {...row} />
      <EncryptedImage encryptedPath={getMealItemImageFullPathForReading(meal.imagePath)} contentFit="cover" style={styles.photo} />
      {foods.length > 0 && <View style={styles.chips}>{chips}</View>}
    </>
  );
}

const styles = StyleSheet.create({
  photo: { width: '100%', aspectRatio: 16 / 9 },
  chips: { paddingHorizontal: 16, paddingVertical: 12 },
});
