import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { type Stored } from '../recordTypes';
import { FoodItemSuper } from './FoodItemSchema';
import { customFoodItemImageFromName } from './letterPicture';

/** An ingredient that the user typed in because the food database doesn't contain it. */
export class CustomFoodItem extends FoodItemSuper {
  static readonly schema = {
    name: 'CustomFoodItem',
    primaryKey: 'realmIdString',
    properties: { realmIdString: 'text', name: 'text' },
  } as const satisfies ObjectSchema;

  override name: string;
  /** The name of the picture that shows the food's first letter. */
  image: string;

  constructor(
    public realmIdString: string,
    name: string,
  ) {
    super();
    this.name = name;
    this.image = customFoodItemImageFromName(name);
  }

  getId(): string {
    return this.realmIdString;
  }

  isFoodItemCustom(): boolean {
    return true;
  }

  getSynonymsArray(): string[] {
    return [];
  }

  getActiveRules(): never[] {
    return [];
  }

  searchedText(): string {
    return this.name.toUpperCase();
  }

  matchingSynonym(query: string): string | undefined {
    return this.name.toUpperCase().includes(query.toUpperCase()) ? this.name : undefined;
  }

  /** Custom foods that begin with the query rank before everything else. */
  matchingPriority(query: string): number | undefined {
    const place = this.name.toUpperCase().indexOf(query.toUpperCase());
    return place < 0 ? undefined : place === 0 ? 0 : 9;
  }
}

export const mapRealmCustomFoodItemToCustomFoodItem = ({ realmIdString, name }: Stored<'CustomFoodItem'>) =>
  new CustomFoodItem(realmIdString, name);
