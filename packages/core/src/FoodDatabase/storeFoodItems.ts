import { createFoodItem, createFoodItemsAllSchemas, getFoodItemById, storeGroupsAndTags, updateFoodItem } from '@kelvo/database';

import { type ServerFoodItem } from './foodTypes';

/** The first download is written at once, later ones only where something changed. */
export function storeFoodItems(items: readonly ServerFoodItem[], { isFirst }: { isFirst: boolean }): void {
  if (isFirst) {
    createFoodItemsAllSchemas(items);
    return;
  }
  storeGroupsAndTags(items);
  for (const item of items) {
    if (getFoodItemById(item.id)) {
      updateFoodItem(item);
    } else {
      createFoodItem(item);
    }
  }
}
