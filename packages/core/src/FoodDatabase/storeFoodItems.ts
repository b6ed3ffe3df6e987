import {
  createFoodItem,
  createFoodItemsAllSchemas,
  type DownloadedFoodItem,
  getFoodItemById,
  storeGroupsAndTags,
  updateFoodItem,
} from '@kelvo/database';

/** The first download is written at once, later ones only where something changed. */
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
