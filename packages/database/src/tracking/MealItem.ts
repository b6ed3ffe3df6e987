import { now } from '@kelvo/platform/clock';
import { uuid1 } from '@kelvo/platform/cryptography';
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { type CustomFoodItem } from '../food/CustomFoodItem';
import { type FoodItemSchema } from '../food/FoodItemSchema';

/** The meal of a food entry, or a favourite meal. */
export class MealItem {
  static readonly schema = {
    name: 'MealItem',
    primaryKey: 'realmIdString',
    properties: {
      realmIdString: 'text',
      name: 'text?',
      orderingNumber: 'integer?',
      /** Only used in old database files; empty since schema version 67. */
      foodItems: 'list<FoodItem>',
      foodItemSchemas: 'list<FoodItemSchema>',
      customFoodItems: 'list<CustomFoodItem>',
      isFavourite: 'boolean',
      timestampLastModified: 'date?',
      imagePath: 'text?',
      needsImageSync: 'boolean',
      needsSync: 'boolean',
      recipe: 'link<Recipe>',
      deleted: 'boolean',
    },
  } as const satisfies ObjectSchema;

  realmIdString = uuid1();
  name?: string | null;
  orderingNumber: number | null = 0;
  foodItems: { id?: number }[] = [];
  foodItemSchemas: FoodItemSchema[] = [];
  customFoodItems: CustomFoodItem[] = [];
  isFavourite = false;
  timestampLastModified: Date | null = now();
  /** The name of the stored photo, or the web address of a recipe's photo. */
  imagePath?: string | null;
  needsImageSync = false;
  needsSync = false;
  recipe?: { id?: number } | null;
  deleted = false;
  /** Not stored: ids of foods that this device's food database lacks. The user can't see them, so an edited meal must keep them. */
  awaitedFoodIds: readonly number[] = [];
  /** Not stored: the path of a picked photo, which the next save stores. */
  imagePathTemp?: string | null;
  /** Not stored: whether the server has a photo of this meal. */
  hasImage?: boolean;
}
