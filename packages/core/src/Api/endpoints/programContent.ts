// The program's content, which the app downloads page by page and stores. The user's progress is in `program.ts`.
import { apiConfig } from '@kelvo/app-config/constants';

import { api } from '../clients/api';
import { type Page, type Paged, pageQuery } from './query';

/**
 * Used only for the food lists below; the other paths are written out in full.
 */
const { programmes } = apiConfig.apiPrefix;

export interface ServerProgram {
  id: number;
  disease: string;
  title?: string;
  intro?: string;
  featuredImage?: string;
  icon?: string;
  image?: string;
  video?: string;
  videoCaptions?: string;
  /** In seconds, sometimes as a string. */
  videoDuration?: number | string | null;
  duration?: string | null;
  online?: boolean;
  symptoms?: readonly { id: number; name: string; suggestedArticle?: number | null }[];
}

export interface ServerModule {
  id: number;
  title?: string;
  online?: boolean;
  terminator?: boolean;
  slug?: string;
  phases?: readonly { id: number; title: string; subtitle?: string; articles?: readonly number[] | null }[];
  toolkit?: readonly { type: string; article: number; questionnaire?: string | null }[];
}

export interface ServerGoal {
  id: number;
  text: string;
  category?: string;
  modules?: readonly number[] | null;
}

export interface ServerRecipeList {
  id: number;
  image?: string;
  name?: string;
  published?: boolean;
  recipes?: readonly number[];
}

/** The rating of a food in a food list. `id` is the id of the food. */
export interface ServerFoodListItem {
  id: number;
  label: string;
  cannotBeGood?: boolean;
  servingSize?: number | null;
  servingSizeUnit?: string | null;
}

/**
 * The spread is for the type checker: `Page` is an interface and has no index signature, which the
 * parameter of `pageQuery` demands, but a fresh object literal is accepted.
 */
export const getProgramsPage = (page: Page) => api.get<Paged<ServerProgram>>(`v2/programmes/${pageQuery({ ...page })}`);
export const getModules = (page: Page) => api.get<Paged<ServerModule>>(`v2/programmes/modules/${pageQuery({ ...page })}`);
export const getGoals = (page: Page) => api.get<Paged<ServerGoal>>(`v2/programmes/goal-templates/${pageQuery({ ...page })}`);
/**
 * Takes the timestamp first, unlike the other getters, which take a `Page`. Null, undefined or 0
 * leaves it out of the query: (null, 50, 100) gives "?limit=50&offset=100".
 */
export const getArticleRecipeList = (timestamp: number | null | undefined, limit: number, offset: number) =>
  api.get<Paged<ServerRecipeList>>(`recipes/lists/${pageQuery({ limit, offset, timestamp })}`);

/**
 * Ends with a slash, so that callers can append either a query or "config/".
 */
const foodList = (articleId: number) => `${programmes}/food-lists/${encodeURIComponent(articleId)}/`;

/**
 * `articleId` is taken out of the page because it belongs in the path. Left in, `pageQuery` would
 * treat it as a further parameter and append "&articleId=7".
 */
export const getArticleFoodItems = ({ articleId, ...page }: Page & { articleId: number }) =>
  api.get<Paged<ServerFoodListItem>>(`${foodList(articleId)}${pageQuery({ ...page })}`);
/** Foods with one of these tags are hidden. */
export const getFoodListFiltersCall = (articleId: number) => api.get<{ hiddenTags: number[] }>(`${foodList(articleId)}config/`);
/**
 * Sends the ids under the same field name that `getFoodListFiltersCall` reads. An empty array is
 * still sent as a list.
 */
export const patchFoodListFiltersCall = (articleId: number, hiddenTags: readonly number[]) =>
  api.patch(`${foodList(articleId)}config/`, { hiddenTags });
