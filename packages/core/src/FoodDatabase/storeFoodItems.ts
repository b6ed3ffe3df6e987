import {
  createFoodGroup,
  createFoodItem,
  createFoodItemsAllSchemas,
  createFoodTag,
  getDistinctFilteredGroups,
  getDistinctFilteredTags,
  getFoodGroupById,
  getFoodItemById,
  getFoodTagById,
  updateFoodGroup,
  updateFoodItem,
  updateFoodTag,
} from '@kelvo/database';

import { type ServerFoodItem } from './foodTypes';

function storeChanges(items: ServerFoodItem[]) {
  for (const group of getDistinctFilteredGroups(items)) {
    const stored = group.id ? getFoodGroupById(group.id) : null;
    if (stored) {
      updateFoodGroup(stored, group);
    } else if (group.id) {
      createFoodGroup(group);
    }
  }
  for (const tag of getDistinctFilteredTags(items)) {
    const stored = tag.id ? getFoodTagById(tag.id) : null;
    if (stored) {
      updateFoodTag(stored, tag);
    } else if (tag.id) {
      createFoodTag(tag);
    }
  }
  for (const item of items) {
    if (getFoodItemById(item.id)) {
      updateFoodItem(item);
    } else {
      createFoodItem(item);
    }
  }
}

/** The first download is written at once, later ones only where something changed. */
export function storeFoodItems(items: readonly ServerFoodItem[], { isFirst }: { isFirst: boolean }): void {
  if (isFirst) {
    createFoodItemsAllSchemas([...items]);
  } else {
    storeChanges([...items]);
  }
}
