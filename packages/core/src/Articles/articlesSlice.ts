import { type DietVersion } from '../Api';
import { type AppAction, contentLanguageChanged } from '../Effects';
import {
  enablePreviewMode,
  feeds,
  fetchArticleFoodItemsComplete,
  fetchArticleFoodItemsFailed,
  fetchArticleFoodItemsInit,
  fetchFoodListFilters,
  type FoodListFilters,
  foodListFiltersFailed,
  foodListFiltersFetched,
  type GoalsAndReminder,
  patchArticleProgressFailed,
  patchArticleProgressInit,
  patchArticleProgressSuccess,
  type ProgressReport,
  setFoodListFilters,
  setGoalsAndRemindersByProgramId,
} from './articlesActions';

type ById<Value> = Readonly<Record<number, Value>>;

const neverFetched = {
  fetchedProgramsTimestamp: null,
  fetchedModulesTimestamp: null,
  fetchedGoalsTimestamp: null,
  fetchedArticleRecipeListTimestamp: null,
};

/** When the last complete download of each feed began, in seconds. */
export type FetchTimes = Record<keyof typeof neverFetched, number | null>;

export interface ArticlesState extends FetchTimes {
  isFetching: boolean;
  isFetchingPrograms: boolean;
  error: unknown;
  /** The version of the user's diet for which the articles' recipe lists were downloaded. Not persisted: each run downloads them again. */
  recipeListsDiet: DietVersion | null;
  hasRecipeListsError: boolean;
  /** The article whose food list is being downloaded. */
  fetchingFoodListId: number | null;
  /** The food lists that were downloaded completely in this run. Each run downloads them again, because ratings may have been corrected. */
  articleFoodListIds: readonly number[];
  foodListFiltersByArticleId: ById<FoodListFilters>;
  /** The food lists whose filters could not be fetched. */
  failedFoodListFilters: readonly number[];
  /** The food lists whose filters the server doesn't have yet. */
  unsentFoodListFilters: readonly number[];
  /** The latest progress report of each article that the server hasn't confirmed yet, by the article's id. */
  unsentProgress: ById<ProgressReport>;
  reportsUnderWay: number;
  goalsAndReminderByProgramId: ById<GoalsAndReminder>;
  isPreviewMode: boolean;
  /** Only older versions of the app set it. */
  isUserEligibleToSeeArticlesV2: boolean;
}
export interface WithArticles {
  articles: ArticlesState;
}

const initialState: ArticlesState = {
  ...neverFetched,
  isFetching: false,
  isFetchingPrograms: false,
  error: null,
  recipeListsDiet: null,
  hasRecipeListsError: false,
  fetchingFoodListId: null,
  articleFoodListIds: [],
  foodListFiltersByArticleId: {},
  failedFoodListFilters: [],
  unsentFoodListFilters: [],
  unsentProgress: {},
  reportsUnderWay: 0,
  goalsAndReminderByProgramId: {},
  isPreviewMode: false,
  isUserEligibleToSeeArticlesV2: false,
};

function withFeeds(state: ArticlesState, action: AppAction): ArticlesState {
  const { programs, modules, goals, articleRecipeList } = feeds;
  if (programs.start.match(action)) {
    return { ...state, isFetchingPrograms: true };
  }
  if (programs.stored.match(action)) {
    return { ...state, isFetchingPrograms: false, fetchedProgramsTimestamp: action.startedAt };
  }
  if (modules.stored.match(action)) {
    return { ...state, fetchedModulesTimestamp: action.startedAt };
  }
  if (goals.stored.match(action)) {
    return { ...state, fetchedGoalsTimestamp: action.startedAt };
  }
  if (articleRecipeList.stored.match(action)) {
    const { startedAt, diet = null } = action;
    const fetched = { fetchedArticleRecipeListTimestamp: startedAt, recipeListsDiet: diet };
    return { ...state, ...fetched, isFetching: false, hasRecipeListsError: false };
  }
  if (articleRecipeList.start.match(action)) {
    return { ...state, isFetching: true, hasRecipeListsError: false, error: null };
  }
  if (articleRecipeList.failed.match(action)) {
    return { ...state, isFetching: false, hasRecipeListsError: true };
  }
  if (programs.failed.match(action)) {
    return { ...state, isFetchingPrograms: false, error: action.error };
  }
  return contentLanguageChanged.match(action) ? { ...state, ...neverFetched } : state;
}

function withFoodLists(state: ArticlesState, action: AppAction): ArticlesState {
  if (fetchArticleFoodItemsInit.match(action)) {
    return { ...state, fetchingFoodListId: action.articleId };
  }
  if (fetchArticleFoodItemsFailed.match(action)) {
    return { ...state, fetchingFoodListId: null };
  }
  if (fetchArticleFoodItemsComplete.match(action)) {
    return { ...state, fetchingFoodListId: null, articleFoodListIds: [...new Set([...state.articleFoodListIds, action.articleId])] };
  }
  const filters = state.foodListFiltersByArticleId;
  if (setFoodListFilters.match(action)) {
    return {
      ...state,
      foodListFiltersByArticleId: { ...filters, [action.articleId]: action.filters },
      unsentFoodListFilters: [...new Set([...state.unsentFoodListFilters, action.articleId])],
    };
  }
  const without = (ids: readonly number[], { articleId }: { articleId: number }) => ids.filter((id) => id !== articleId);
  if (fetchFoodListFilters.match(action)) {
    return { ...state, failedFoodListFilters: without(state.failedFoodListFilters, action) };
  }
  if (foodListFiltersFailed.match(action)) {
    return { ...state, failedFoodListFilters: [...without(state.failedFoodListFilters, action), action.articleId] };
  }
  if (foodListFiltersFetched.match(action) && filters[action.articleId] === action.before) {
    return {
      ...state,
      foodListFiltersByArticleId: { ...filters, [action.articleId]: action.filters },
      unsentFoodListFilters: without(state.unsentFoodListFilters, action),
    };
  }
  return state;
}

function withReports(state: ArticlesState, action: AppAction): ArticlesState {
  if (patchArticleProgressInit.match(action)) {
    const { payload } = action;
    return {
      ...state,
      error: null,
      reportsUnderWay: state.reportsUnderWay + 1,
      unsentProgress: { ...state.unsentProgress, [payload.articleId]: payload },
    };
  }
  const reportsUnderWay = Math.max(0, state.reportsUnderWay - 1);
  if (patchArticleProgressSuccess.match(action)) {
    const { [action.payload.articleId]: confirmed, ...others } = state.unsentProgress;
    // The user may have rated the article since. That newer report is not confirmed yet.
    const isNewest = confirmed === action.payload;
    return { ...state, reportsUnderWay, unsentProgress: isNewest ? others : state.unsentProgress };
  }
  return patchArticleProgressFailed.match(action) ? { ...state, reportsUnderWay, isFetching: false, error: action.error } : state;
}

export function articlesReducer(state: ArticlesState = initialState, action: AppAction): ArticlesState {
  if (setGoalsAndRemindersByProgramId.match(action)) {
    const { programId, reminderId, goals } = action;
    return { ...state, goalsAndReminderByProgramId: { ...state.goalsAndReminderByProgramId, [programId]: { reminderId, goals } } };
  }
  if (enablePreviewMode.match(action)) {
    return { ...state, isPreviewMode: true };
  }
  return withReports(withFoodLists(withFeeds(state, action), action), action);
}
