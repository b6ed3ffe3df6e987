import { api } from '../clients/api';

/** A small thing to do. */
export interface SuggestedActivity {
  id: number;
  order: number;
  action: string;
  track: string;
  image: string;
  title: string;
  subtitle: string;
  /** The article, recipe or program that it is about. */
  itemId?: number | null;
  url: string;
}
export const getSuggestedActivities = (timestamp?: number | null) =>
  api.get<SuggestedActivity[]>(`journey/suggestions/${timestamp ? `?timestamp=${timestamp}` : ''}`);
