import {
  createFoodItem,
  createFoodItemsAllSchemas,
  type DownloadedFoodItem,
  getFoodItemById,
  storeGroupsAndTags,
  updateFoodItem,
} from '@kelvo/database';

/** Writes the first download in one go. Later downloads only contain changes, which are written food by food. */
export function storeFoodItems(items: readonly DownloadedFoodItem[], { isFirst }: { isFirst: boolean }): void {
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
