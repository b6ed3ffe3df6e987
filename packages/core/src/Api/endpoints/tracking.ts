import { apiConfig, djangoFoodItemUri, djangoTrackingUri } from '@kelvo/app-config/constants';
import { uploadFile } from '@kelvo/platform/transfer';

import { api } from '../clients/api';
import { authAccessTokens, transferHeaders } from './account';
import { type Page, type Paged, pageQuery } from './query';

/** Answers with the stored entry. */
export const postTrackingData = <T extends object>(entry: T) => api.post<T>(`${djangoTrackingUri}/postTrackingDataPoint/`, entry);
export const postMealItem = <T extends object>(mealItem: T) => api.post<T>(`${djangoTrackingUri}/postMealItem/`, mealItem);

interface MealItemImage {
  /** Unused: a photo may wait for long, so each upload gets a fresh token. */
  accessToken?: string | null;
  realmIdString: string;
  imagePath: string;
}

export async function postMealItemImage({ realmIdString, imagePath }: MealItemImage) {
  const { token } = (await authAccessTokens()).data;
  const { statusCode, body } = await uploadFile({
    url: `${apiConfig.djangoBaseUrl}${djangoTrackingUri}/uploadMealItemImage/${encodeURIComponent(realmIdString)}/`,
    method: 'PUT',
    file: imagePath,
    headers: { ...transferHeaders(token, 'image/jpeg'), 'Content-disposition': 'attachment; filename=upload.jpg' },
  });
  return { statusCode, jsonData: JSON.parse(body) as { realmIdString: string } };
}

export const getTrackingData = <T>(page: Page) => api.get<Paged<T>>(`${djangoTrackingUri}/getTrackingDataPoints/${pageQuery({ ...page })}`);

export const getStressData = <T>() => api.get<T>(`${djangoTrackingUri}/computeStressInsights/`);
export const getStoolTypeData = <T>() => api.get<T>(`${djangoTrackingUri}/computeStoolInsights/`);

export function postComputeFoodInsights<T>({ start, end, ...options }: { start: Date; end: Date } & Record<string, unknown>) {
  const day = (date: Date) => date.toISOString().slice(0, 10);
  return api.post<T>('tracking/computeFoodInsights/', { ...options, start: day(start), end: day(end) });
}

export const getFoodItems = <T>(page: Page) => api.get<Paged<T>>(`${djangoFoodItemUri}/items/${pageQuery({ ...page })}`);
export const getFoodItemFilters = <T>(page: Page) => api.get<Paged<T>>(`${djangoFoodItemUri}/filters/${pageQuery({ ...page })}`);
export const getCustomFoodItems = <T>() => api.get<T[]>(`${djangoFoodItemUri}/getCustomItems/`);

interface MedicationSearch {
  query?: string;
  barcode?: string;
  limit: number;
  offset: number;
}

export const searchMedications = <T>({ query, barcode, limit, offset }: MedicationSearch) =>
  api.get<Paged<T>>(`/medications/${pageQuery({ limit, offset, search: query, barcode })}`);
