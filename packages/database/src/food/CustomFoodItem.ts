import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { type Stored } from '../recordTypes';
import { FoodItemSuper } from './FoodItemSchema';
import { customFoodItemImageFromName } from './letterPicture';

/** An ingredient that the user typed and the food database doesn't hold. */
export class CustomFoodItem extends FoodItemSuper {
  static readonly schema = {
    name: 'CustomFoodItem',
    primaryKey: 'realmIdString',
    properties: { realmIdString: 'text', name: 'text' },
  } as const satisfies ObjectSchema;

  override name: string;
  /** The name of a letter picture. */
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

  /** Own foods that begin with the query come before everything else. */
  matchingPriority(query: string): number | undefined {
    const place = this.name.toUpperCase().indexOf(query.toUpperCase());
    return place < 0 ? undefined : place === 0 ? 0 : 9;
  }
}

export const mapRealmCustomFoodItemToCustomFoodItem = ({ realmIdString, name }: Stored<'CustomFoodItem'>) =>
  new CustomFoodItem(realmIdString, name);
