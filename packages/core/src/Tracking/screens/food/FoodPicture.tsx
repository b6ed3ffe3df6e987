import { type CustomFoodItem } from '@kelvo/database';
import { Thumbnail } from '@kelvo/platform/thumbnail';
import { getTheme } from '@kelvo/theme';

import { FoodLetter } from '../../../Images/Tracking';
import { resizedCloudinaryImage } from '../../../UI/pictures';
import { type MealFood } from '../../trackingTypes';

const SIZE = 38;

/** A round picture: the food's photo, or the first letter of a food that the user has added. */
export function FoodPicture({ item }: { item: MealFood }) {
  if (item.isFoodItemCustom()) {
    return <FoodLetter name={(item as CustomFoodItem).image} size={SIZE} />;
  }
  const source = item.image ? resizedCloudinaryImage({ url: item.image, width: SIZE }) : undefined;
  return <Thumbnail source={source} size={SIZE} color={getTheme().colors.ice} />;
}
