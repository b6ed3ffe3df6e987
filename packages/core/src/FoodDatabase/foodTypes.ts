import { type createFoodItemsAllSchemas } from '@kelvo/database';

/** A food as the server sends it: its group and tags as records inside. */
export type ServerFoodItem = Parameters<typeof createFoodItemsAllSchemas>[0][number];

export interface ServerFilterGroup {
  id: number;
  name: string;
  online?: boolean;
  image?: string | null;
  tags: readonly { id: number; name: string }[];
}
