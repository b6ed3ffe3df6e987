import { type DietVersion } from '../Api';
import { defineAction } from '../Effects';

const type = <const Name extends string>(name: Name) => `[articles] ${name}` as const;

/** The actions for downloading one kind of program content. Each signed-in start downloads what has changed since the last one. */
const feed = <const Name extends string>(name: Name) => ({
  start: defineAction(type(`FETCH_${name}_INIT`)),
  /** `startedAt` (in seconds) and `diet` are from the start of the download, so that the next one includes changes made meanwhile. */
  stored: defineAction(type(`FETCH_${name}_SUCCESS`), (startedAt: number, diet?: DietVersion) => ({ startedAt, diet })),
  failed: defineAction(type(`FETCH_${name}_FAILED`), (error: unknown) => ({ error })),
});

export const feeds = {
  programs: feed('PROGRAMS'),
  modules: feed('MODULES'),
  goals: feed('GOALS'),
  articleRecipeList: feed('ARTICLE_RECIPE_LIST'),
};

export const fetchProgramsInit = feeds.programs.start;
export const fetchGoalsInit = feeds.goals.start;
export const fetchArticleRecipeListInit = feeds.articleRecipeList.start;

export const fetchArticleFoodItemsInit = defineAction(type('FETCH_ARTICLE_FOOD_ITEMS_INIT'), (articleId: number) => ({ articleId }));
export const fetchArticleFoodItemsFailed = defineAction(type('FETCH_ARTICLE_FOOD_ITEMS_FAILED'), (list: { articleId: number }) => list);
/** All foods of the list are stored. */
export const fetchArticleFoodItemsComplete = defineAction(type('FETCH_ARTICLE_FOOD_ITEMS_COMPLETE'), (list: { articleId: number }) => list);

/** What the user must avoid, as the filters of one food list. */
export interface FoodListFilters {
  /** Obsolete: no screen offers these filters any more. */
  foodGroupFiltersById: Readonly<Record<number, boolean>>;
  /** True: foods with this tag are hidden. */
  tagFiltersById: Readonly<Record<number, boolean>>;
  /** True when no tag is hidden. */
  allFilterItemsVisible: boolean;
  /** The version of the user's diet for which the server returned these filters. */
  diet?: DietVersion;
}
/** The user's own choice: tags that they have switched off are `false`. It is stored here, and a failed upload is retried. */
export const setFoodListFilters = defineAction(type('SET_FOOD_LIST_FILTERS'), (articleId: number, filters: FoodListFilters) => ({
  articleId,
  filters,
}));
/** Requests the filters from the server, which knows the user's allergies and the changes made on other devices. */
export const fetchFoodListFilters = defineAction(type('FETCH_FOOD_LIST_FILTERS'), (articleId: number) => ({ articleId }));
export const foodListFiltersFailed = defineAction(type('FETCH_FOOD_LIST_FILTERS_FAILED'), (articleId: number) => ({ articleId }));
/**
 * The filters that the server has now, including the user's own choice. `before` are the filters on this device at the time of the request:
 * if these have changed since, the newer ones are kept.
 */
export const foodListFiltersFetched = defineAction(
  type('FETCH_FOOD_LIST_FILTERS_SUCCESS'),
  (articleId: number, filters: FoodListFilters, before: FoodListFilters | undefined) => ({ articleId, filters, before }),
);

export interface ProgressReport {
  articleId: number;
  programId?: number | null;
  /** 0 to 1; 1 is finished. */
  progress: number;
  rating?: number;
  feedback?: string;
}
export const patchArticleProgressInit = defineAction(type('PATCH_ARTICLE_PROGRESS_INIT'), (payload: ProgressReport) => ({ payload }));
export const patchArticleProgressSuccess = defineAction(type('PATCH_ARTICLE_PROGRESS_SUCCESS'), (payload: ProgressReport) => ({ payload }));
export const patchArticleProgressFailed = defineAction(type('PATCH_ARTICLE_PROGRESS_FAILED'), (error: unknown) => ({ error }));

export interface GoalsAndReminder {
  /** Null when the user wants no reminder. */
  reminderId: string | null;
  goals: readonly string[];
}
export const setGoalsAndRemindersByProgramId = defineAction(
  type('SET_PROGRAM_GOALS_AND_REMINDER'),
  ({ programId, reminderId, goals }: GoalsAndReminder & { programId: number }) => ({ programId, reminderId, goals }),
);

/** For editors: from now on, content that isn't released yet is downloaded, too. */
export const enablePreviewMode = defineAction(type('ENABLE_PREVIEW_MODE'));

// Other features dispatch these actions, but nothing handles them yet.
export const checkIfUserIsEligibleToSeeArticlesActionCreator = defineAction(type('CHECK_IF_USER_IS_ELIGIBLE_TO_SEE_ARTICLES'));
export const programProceedInit = defineAction(type('PROGRAM_PROCEED_INIT'), (programId: number) => ({ programId }));
export const fetchArticlesOverviewInit = defineAction(type('FETCH_ARTICLES_OVERVIEW_INIT'));
