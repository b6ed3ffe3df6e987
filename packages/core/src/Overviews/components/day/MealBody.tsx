import { type MealItem, trackingIconFrom } from '@kelvo/database';
import { getMealItemImageFullPathForReading } from '@kelvo/database/photos';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { EncryptedImage } from '../../../UI/pictures';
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
      <Photo key={meal.imagePath} path={getMealItemImageFullPathForReading(meal.imagePath)} />
      {foods.length > 0 && <View style={styles.chips}>{chips}</View>}
    </>
  );
}

/** Photos stay on the phone that took them. On another one a line says so, in place of a large empty field. */
function Photo({ path }: { path: string }) {
  const [isMissing, setMissing] = useState(false);
  return (
    <EncryptedImage
      encryptedPath={path}
      contentFit="cover"
      style={styles.photo}
      containerStyle={isMissing && styles.missing}
      onError={() => {
        setMissing(true);
      }}
    />
  );
}

const styles = StyleSheet.create({
  photo: { width: '100%', aspectRatio: 16 / 9 },
  missing: { aspectRatio: 'auto', padding: 12 },
  chips: { paddingHorizontal: 16, paddingVertical: 12 },
});
