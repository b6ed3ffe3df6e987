import { api } from '../clients/api';

/** A small task that the server suggests, such as reading an article. */
export interface SuggestedActivity {
  id: number;
  order: number;
  action: string;
  track: string;
  image: string;
  title: string;
  subtitle: string;
  /** The id of the article, recipe or program that the activity is about. */
  itemId?: number | null;
  url: string;
}
export const getSuggestedActivities = (timestamp?: number | null) =>
  api.get<SuggestedActivity[]>(`journey/suggestions/${timestamp ? `?timestamp=${timestamp}` : ''}`);
