import { getFavoriteFoodItemsById, type WithAccountInfo } from '../Account';
import { type WithDiet } from '../Diet';
import { type FoodListFilters } from './articlesActions';
import { type WithArticles } from './articlesSlice';

type Id = number | null | undefined;

const nothingHidden: FoodListFilters = { foodGroupFiltersById: {}, tagFiltersById: {}, allFilterItemsVisible: true };

/** Returns the same object as long as nothing changes, so that no screen re-renders. */
const getFoodListFiltersByArticleId = ({ articles }: WithArticles, articleId: Id): FoodListFilters =>
  (articleId && articles.foodListFiltersByArticleId[articleId]) || nothingHidden;
/** `undefined` until the server has returned the filters, and again after each change of the user's diet. */
export function getKnownFoodListFilters({ articles, diet }: WithArticles & WithDiet, articleId: number): FoodListFilters | undefined {
  const filters = articles.foodListFiltersByArticleId[articleId];
  return filters?.diet === diet.version ? filters : undefined;
}
export const getTagFiltersByArticleId = (state: WithArticles, articleId: Id) =>
  getFoodListFiltersByArticleId(state, articleId).tagFiltersById;
export const getFoodListAllFiltersVisibleByArticleId = (state: WithArticles, articleId: Id) =>
  getFoodListFiltersByArticleId(state, articleId).allFilterItemsVisible;

const isFoodItemInFavorites = (favouritesById: Readonly<Record<number, true>>, foodItemId: Id): boolean =>
  !!foodItemId && Object.hasOwn(favouritesById, foodItemId);
export const isFoodItemInFavoritesSelector = (state: WithAccountInfo, foodItemId: Id): boolean =>
  isFoodItemInFavorites(getFavoriteFoodItemsById(state), foodItemId);

export const getProgramGoalsAndReminder = ({ articles }: WithArticles, programId: Id) =>
  (programId && articles.goalsAndReminderByProgramId[programId]) || null;
export const goalsAndReminderSet = (state: WithArticles, programId: Id): boolean => getProgramGoalsAndReminder(state, programId) !== null;

export const getIsFetching = ({ articles }: WithArticles): boolean => articles.isFetching;
export const hasError = ({ articles }: WithArticles): boolean => !!articles.error;
