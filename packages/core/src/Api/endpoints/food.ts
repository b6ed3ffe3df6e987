/*
 * Reads the food catalogue, its filter groups and the user's custom foods. Items and filters come
 * in pages, with limit, offset and timestamp turned into the query by `pageQuery`; the custom
 * foods arrive as one plain list.
 */
import { djangoFoodItemUri } from '@kelvo/app-config/constants';
import { type DownloadedFoodItem } from '@kelvo/database';

import { api } from '../clients/api';
import { type Page, type Paged, pageQuery } from './query';

export interface ServerFilterGroup {
  id: number;
  name: string;
  online?: boolean;
  image?: string | null;
  tags: readonly { id: number; name: string }[];
}

export const getFoodItems = (page: Page) => api.get<Paged<DownloadedFoodItem>>(`${djangoFoodItemUri}/items/${pageQuery({ ...page })}`);
export const getFoodItemFilters = (page: Page) =>
  api.get<Paged<ServerFilterGroup>>(`${djangoFoodItemUri}/filters/${pageQuery({ ...page })}`);

/** The custom foods that the user has created. */
export const getCustomFoodItems = () => api.get<{ realmIdString: string; name: string }[]>(`${djangoFoodItemUri}/getCustomItems/`);
