/*
 * Shows a meal in one of two layouts. Without a photo, the foods are chips inside the row, next to
 * the icon. With one, the photo follows the row at full width and the chips move below it.
 */
import { type MealItem, trackingIconFrom } from '@kelvo/database';
import { getMealItemImageFullPathForReading, isWebAddress } from '@kelvo/database/photos';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { MissingPhoto } from '../../../Tracking/components';
import { EncryptedImage } from '../../../UI/pictures';
import { Chips } from './Chips';
import { EntryRow } from './EntryRow';

export function MealBody({ meal }: { meal: MealItem | undefined }) {
  // Without a meal the list is empty, and the row shows just its icon.
  const foods = meal ? [...meal.foodItemSchemas, ...meal.customFoodItems] : [];
  const chips = <Chips names={foods.map((food) => food.getLocalName())} />;
  const row = { icon: trackingIconFrom('food'), iconColor: getTheme().colors.darkGrey, text: meal?.name };
  if (!meal?.imagePath) {
    return <EntryRow {...row}>{chips}</EntryRow>;
  }
  // With the path as its key, another photo starts with fresh state, so an earlier failure doesn't
  // carry over. The foods are checked here because the padding around the chips would remain even
  // when Chips renders nothing.
  return (
    <>
      <EntryRow {...row} />
      <Photo key={meal.imagePath} path={getMealItemImageFullPathForReading(meal.imagePath)} />
      {foods.length > 0 && <View style={styles.chips}>{chips}</View>}
    </>
  );
}

/** A photo that was taken on another phone is missing on this one. `MissingPhoto` then shows a line of text, not a large empty area. */
function Photo({ path }: { path: string }) {
  // Set when loading fails, to replace the 16:9 shape of the container. MissingPhoto is passed
  // only for paths that aren't web addresses.
  const [isMissing, setMissing] = useState(false);
  return (
    <EncryptedImage
      encryptedPath={path}
      contentFit="cover"
      style={styles.photo}
      containerStyle={isMissing && styles.missing}
      errorComponent={isWebAddress(path) ? undefined : <MissingPhoto />}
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
