/*
 * Defines the stored groups, tags and filters of foods. The interfaces describe the plain values
 * that food models refer to, while the classes add the database schemas. Foods link to groups and
 * tags by these schema names, and a filter holds a list of tags.
 */
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { emptyText } from '../properties';
import { recordClass } from '../recordClass';

export interface FoodTag {
  id: number;
  name?: string | null;
}

export interface FoodGroup {
  id: number;
  name?: string | null;
  order?: number | null;
  image: string;
}

/** A property of foods, such as "contains lactose". The food lists can be filtered by it. */
export class FoodTagSchema implements FoodTag {
  static readonly schema = {
    name: 'FoodTagSchema',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text?' },
  } as const satisfies ObjectSchema;

  static hasName(tag: FoodTag): boolean {
    // Null, undefined and empty text all count as having no name.
    return !!tag.name;
  }

  id: number;
  name?: string | null;

  constructor({ id }: { id: number }) {
    this.id = id;
  }
}

export class FoodGroupSchema implements FoodGroup {
  static readonly schema = {
    name: 'FoodGroupSchema',
    primaryKey: 'id',
    properties: { id: 'integer', name: 'text?', order: 'integer?', image: emptyText },
  } as const satisfies ObjectSchema;

  id: number;
  name?: string | null;
  order?: number | null;
  image: string;

  /**
   * Sets just the id and the image; name and order stay unset. A missing or null image becomes
   * empty text, so `image` is a string in every group.
   */
  constructor({ id, image }: { id: number; image?: string | null }) {
    this.id = id;
    this.image = image ?? '';
  }
}

/** A filter of the food lists. */
export class FilterGroup extends recordClass({
  name: 'FilterGroup',
  primaryKey: 'id',
  properties: {
    id: 'integer',
    name: 'text',
    online: { type: 'boolean', indexed: true },
    tags: 'list<FoodTagSchema>',
    image: emptyText,
  },
}) {}
