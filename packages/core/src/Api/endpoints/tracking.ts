import { apiConfig, djangoTrackingUri } from '@kelvo/app-config/constants';
import { type DownloadedTrackingData } from '@kelvo/database';
import { uploadFile } from '@kelvo/platform/transfer';

import { api } from '../clients/api';
import { authAccessTokens, transferHeaders } from './account';
import { didPostRequestSucceed, type Page, type Paged, pageQuery } from './query';

/** The server answers with the stored entry. */
export const postTrackingData = (entry: object) => api.post<DownloadedTrackingData>(`${djangoTrackingUri}/postTrackingDataPoint/`, entry);
export const postMealItem = (mealItem: object) => api.post(`${djangoTrackingUri}/postMealItem/`, mealItem);

interface MealItemImage {
  /** Unused. Each upload requests a fresh token, because photos may wait a long time for their upload. */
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
  // The body of a failure may be a proxy's web page.
  return { statusCode, jsonData: didPostRequestSucceed(statusCode) ? (JSON.parse(body) as { realmIdString: string }) : undefined };
}

export const getTrackingData = (page: Page) =>
  api.get<Paged<DownloadedTrackingData>>(`${djangoTrackingUri}/getTrackingDataPoints/${pageQuery({ ...page })}`);

/** How bad the symptoms were on days with this level of stress. */
export interface StressPoint {
  type: 'low' | 'medium' | 'high';
  /** From 0 to 100; null when no day had this level of stress. */
  score: number | null;
}
export type StressInsights = readonly StressPoint[] | { daysToGo: number };

export interface StoolInsights {
  /** `type` is the value that stool entries are stored with, from 0 to 100. */
  types?: readonly { type: number; percentage: number }[];
  frequency?: readonly { name: string; score: number; radius: number }[];
}

export interface FoodOccurrence {
  /** The id of the food. For a custom food, its `realmIdString`. */
  id: number | string;
  isCustom: boolean;
  count: number;
}
export interface FoodInsights {
  /** The number of days that still have to be tracked before there are insights. */
  daysToGo?: number | null;
  datesTracked?: readonly string[];
  best?: readonly FoodOccurrence[];
  worst?: readonly FoodOccurrence[];
}

export const getStressData = () => api.get<StressInsights>(`${djangoTrackingUri}/computeStressInsights/`);
export const getStoolTypeData = () => api.get<StoolInsights>(`${djangoTrackingUri}/computeStoolInsights/`);

interface FoodInsightsQuery {
  start: Date;
  end: Date;
  removeDuplicates: boolean;
  usePreviousDay: boolean;
}

export function postComputeFoodInsights({ start, end, ...options }: FoodInsightsQuery) {
  const day = (date: Date) => date.toISOString().slice(0, 10);
  return api.post<FoodInsights>('tracking/computeFoodInsights/', { ...options, start: day(start), end: day(end) });
}

export interface CatalogueMedication {
  id: number;
  name: string;
  barcode?: string | null;
  unit?: { id: number; name?: string | null; siUnit?: string | null } | null;
}

interface MedicationSearch {
  query?: string;
  barcode?: string;
  limit: number;
  offset: number;
}

export const searchMedications = ({ query, barcode, limit, offset }: MedicationSearch) =>
  api.get<Paged<CatalogueMedication>>(`/medications/${pageQuery({ limit, offset, search: query, barcode })}`);
