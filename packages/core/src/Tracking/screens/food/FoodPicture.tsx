import { type CustomFoodItem } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { Image } from 'expo-image';

import { FoodLetter } from '../../../Images/Tracking';
import { resizedCloudinaryImage } from '../../../UI/pictures';
import { type MealFood } from '../../trackingTypes';

const SIZE = 38;

/** A circle: the food's photo, or the first letter of one that the user named. */
export function FoodPicture({ item }: { item: MealFood }) {
  if (item.isFoodItemCustom()) {
    return <FoodLetter name={(item as CustomFoodItem).image} size={SIZE} />;
  }
  return (
    <Image
      accessibilityLabel="" // the name stands beside it
      source={item.image ? resizedCloudinaryImage({ url: item.image, width: SIZE }) : undefined}
      style={{ width: SIZE, height: SIZE, borderRadius: SIZE / 2, backgroundColor: getTheme().colors.ice }}
    />
  );
}
