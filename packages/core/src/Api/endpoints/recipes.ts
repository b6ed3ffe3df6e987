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
  /** In minutes; the time shown is the sum of the two. */
  cookingTime: number;
  workTime: number;
  // Lists may leave out the rest.
  portions?: string;
  ingredients?: RecipeIngredient[];
  /** These two are Markdown. */
  preparation?: string;
  tips?: string | null;
  /** What of it the user must avoid, by name. Only favourites and links lead to such recipes. */
  avoided?: readonly string[];
  /** False: no list would show it to him, be it for an allergy or for a flare-up. */
  isTolerated?: boolean;
}

/**
 * The last change of what the user must not eat. Whoever asks for a list of dishes needs it, though it isn't sent: it belongs into the
 * key under which the answer is kept. `useDiet` has it.
 */
export type DietVersion = number & { readonly isDietVersion: never };

export interface V2RecipeCategory {
  id: number;
  name: string;
  /** None for a category at the top. */
  parent: number | null;
}

export interface V2RecipeFavorite {
  /** Its own id, not the recipe's. */
  id: number;
  is_favourite: boolean;
  recipe: V2Recipe;
}

/** What a change of a favourite answers. */
export interface ChangedFavorite {
  id: number;
  is_favourite: boolean;
  recipe: Pick<V2Recipe, 'id' | 'category' | 'subcategory'>;
}

/** `next` is the whole address of the following page. */
export type RecipeResultsPage<Item> = Pick<Paged<Item>, 'results' | 'next'>;

export interface IngredientDetails {
  id: number;
  foodItem?: { name?: string | null; image?: string | null } | null;
}

export interface RecipeFilterOption {
  id: number;
  name: string;
  is_active: boolean;
  /** Comes from a questionnaire, and only from there. */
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

/** Ids that are the ids of filter options, joined by commas. An empty text sends no parameter. */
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
  /** The whole address, parameters included: nothing else is sent. */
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

/** Other recipes with a food of this name. */
export const getSuggestedRecipes = (_diet: DietVersion, ingredient: string) =>
  api.get<RecipeResultsPage<V2Recipe>>(RECIPES_URI, { params: { ingredient } });

export const getRecipeFilters = () => api.get<RecipeFilterCategories>(RECIPE_FILTERS);
export const postRecipeFilters = (body: { filter_category: keyof RecipeFilterCategories; active_options: readonly number[] }) =>
  api.post<unknown>(RECIPE_FILTERS, body);

export const getRecipeModals = async () => (await api.get<RecipeModalFlags>(RECIPE_MODAL_URI)).data;
export const submitRecipeModals = async (modal_title: keyof RecipeModalFlags) =>
  (await api.post<unknown>(RECIPE_MODAL_URI, { modal_title })).data;
