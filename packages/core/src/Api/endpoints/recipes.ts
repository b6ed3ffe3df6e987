import { api } from '../clients/api';
import { type Paged } from './query';

export interface RecipeIngredient {
  id: number;
  name: string;
  /** The id of a food of the food database. */
  foodItem: number | null;
}

export interface V2Recipe {
  id: number;
  name: string;
  /** May be empty. */
  image?: string | null;
  imageBlurhash?: string | null;
  is_favourite: boolean;
  category: number;
  subcategory: number;
  /** In minutes, like `workTime`. The app shows the sum of both. */
  cookingTime: number;
  workTime: number;
  // Lists of recipes may omit the fields below.
  portions?: string;
  ingredients?: RecipeIngredient[];
  /** Markdown, like `tips`. */
  preparation?: string;
  tips?: string | null;
  /** The names of what the user must avoid in this recipe. Lists omit such recipes; only favourites and links lead to them. */
  avoided?: readonly string[];
  /** False when lists hide the recipe from the user, because of an allergy, an intolerance or a flare-up. */
  isTolerated?: boolean;
}

/**
 * A number that changes whenever the user's dietary restrictions change. It isn't sent to the server. Calls for lists of recipes require it
 * as a reminder that it must be part of the query key: otherwise, stale lists could show what the user must not eat. Get it from `useDiet`.
 */
export type DietVersion = number & { readonly isDietVersion: never };

export interface V2RecipeCategory {
  id: number;
  name: string;
  /** Null for a top-level category. */
  parent: number | null;
}

export interface V2RecipeFavorite {
  /** The id of the favourite, not of the recipe. */
  id: number;
  is_favourite: boolean;
  recipe: V2Recipe;
}

/** The server's answer after a favourite was added or removed. */
export interface ChangedFavorite {
  id: number;
  is_favourite: boolean;
  recipe: Pick<V2Recipe, 'id' | 'category' | 'subcategory'>;
}

/** `next` is the full URL of the next page. */
export type RecipeResultsPage<Item> = Pick<Paged<Item>, 'results' | 'next'>;

export interface IngredientDetails {
  id: number;
  foodItem?: { name?: string | null; image?: string | null } | null;
}

export interface RecipeFilterOption {
  id: number;
  name: string;
  is_active: boolean;
  /** Whether the option was set by the answers to a questionnaire, so that the user can't change it in the filters. */
  is_locked: boolean;
}

export type RecipeFilterCategories = Partial<
  Record<'Preparation time' | 'Allergies' | 'Intolerances' | 'Others', readonly RecipeFilterOption[]>
>;

export interface RecipeModalFlags {
  showCompleteT0ReminderModal?: boolean;
  showIntroToFiltersModal?: boolean;
  showSymptomFlareUpInfoModal?: boolean;
  showPostFlareUpInfoModal?: boolean;
}

export const RECIPES_URI = '/v2/recipes/';
export const RECIPE_CATEGORIES_URI = `${RECIPES_URI}categories/`;
export const RECIPES_FAVORITES_URI = `${RECIPES_URI}favourites/`;
export const INGREDIENTS_URI = `${RECIPES_URI}ingredients/`;
export const RECIPE_FILTERS = `${RECIPES_URI}filters/`;
export const RECIPE_MODAL_URI = `${RECIPES_URI}user-modal/`;

/** Each field holds ids of filter options, joined by commas. Empty strings aren't sent. */
export interface RecipeFilterQuery {
  allergens?: string;
  intolerances?: string;
  others?: string;
  time_effort?: string;
}

interface ListQuery {
  categoryId?: number;
  limit?: number;
  searchTerm?: string;
  /** The full URL of the next page. It contains all parameters, so the other fields are ignored. */
  nextPageUrl?: string | null;
}

const given = (parameters: Record<string, string | number | undefined>) =>
  Object.fromEntries(Object.entries(parameters).filter(([, value]) => value !== undefined && value !== ''));

function getPage<Item>(uri: string, nextPageUrl: string | null | undefined, parameters: Parameters<typeof given>[0], signal?: AbortSignal) {
  return nextPageUrl
    ? api.get<RecipeResultsPage<Item>>(nextPageUrl, { signal })
    : api.get<RecipeResultsPage<Item>>(uri, { params: given(parameters), signal });
}

export const getRecipeCategories = ({ parentId }: { parentId?: number } = {}) =>
  api.get<{ results: V2RecipeCategory[] }>(RECIPE_CATEGORIES_URI, { params: given({ parent_id: parentId }) });

export const getRecipes = (
  _diet: DietVersion,
  { categoryId, subcategoryId, limit, searchTerm, nextPageUrl, ...filters }: ListQuery & RecipeFilterQuery & { subcategoryId?: number },
  signal?: AbortSignal,
) =>
  getPage<V2Recipe>(
    RECIPES_URI,
    nextPageUrl,
    { category_id: categoryId, subcategory_id: subcategoryId, limit, search: searchTerm, ...filters },
    signal,
  );

export const getRecipeDetails = (id: number | string) => api.get<V2Recipe>(`${RECIPES_URI}${encodeURIComponent(id)}`);

export const getRecipeFavorites = ({ categoryId, limit, searchTerm, nextPageUrl }: ListQuery, signal?: AbortSignal) =>
  getPage<V2RecipeFavorite>(RECIPES_FAVORITES_URI, nextPageUrl, { category_id: categoryId, limit, search: searchTerm }, signal);

export const updateFavoriteByRecipeId = ({ recipeId, isFavorite }: { recipeId: number; isFavorite: boolean }) =>
  api.post<ChangedFavorite>(RECIPES_FAVORITES_URI, { recipe_id: recipeId, is_favourite: isFavorite });

export const getIngredientDetails = (id: number) => api.get<IngredientDetails>(`${INGREDIENTS_URI}${encodeURIComponent(id)}`);

/** Recipes that contain an ingredient of this name. */
export const getSuggestedRecipes = (_diet: DietVersion, ingredient: string) =>
  api.get<RecipeResultsPage<V2Recipe>>(RECIPES_URI, { params: { ingredient } });

export const getRecipeFilters = () => api.get<RecipeFilterCategories>(RECIPE_FILTERS);
export const postRecipeFilters = (body: { filter_category: keyof RecipeFilterCategories; active_options: readonly number[] }) =>
  api.post<unknown>(RECIPE_FILTERS, body);

export const getRecipeModals = async () => (await api.get<RecipeModalFlags>(RECIPE_MODAL_URI)).data;
export const submitRecipeModals = async (modal_title: keyof RecipeModalFlags) =>
  (await api.post<unknown>(RECIPE_MODAL_URI, { modal_title })).data;
