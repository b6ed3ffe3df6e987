/*
 * Stores one record per category with its visibility and position; positions may be fractional.
 */
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

export const TrackingCategoryElementSchema = {
  name: 'TrackingCategoryElement',
  primaryKey: 'categoryType',
  properties: { categoryType: 'text', isActive: 'boolean', indexPosition: 'double' },
} as const satisfies ObjectSchema;
