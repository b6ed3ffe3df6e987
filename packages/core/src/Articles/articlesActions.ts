import { type DietVersion } from '../Api';
import { defineAction } from '../Effects';

const type = <const Name extends string>(name: Name) => `[articles] ${name}` as const;

/** The program's content, copied to this device: what changed comes with each signed-in start. */
const feed = <const Name extends string>(name: Name) => ({
  start: defineAction(type(`FETCH_${name}_INIT`)),
  /** `startedAt` is in seconds: what changed while the copy was made comes with the next one. So it is with what the user must not eat. */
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
/** The list is stored, from the first to the last food. */
export const fetchArticleFoodItemsComplete = defineAction(type('FETCH_ARTICLE_FOOD_ITEMS_COMPLETE'), (list: { articleId: number }) => list);

/** What the user must avoid, as the filters of one food list. */
export interface FoodListFilters {
  /** Nothing offers these filters any more. */
  foodGroupFiltersById: Readonly<Record<number, boolean>>;
  /** True: foods with this tag are hidden. */
  tagFiltersById: Readonly<Record<number, boolean>>;
  /** No tag is hidden. */
  allFilterItemsVisible: boolean;
  /** The last change of what the user must not eat that the server knew when it gave them. */
  diet?: DietVersion;
}
/** The user's choice: what he has switched off is false. It is kept here, and sent until the server has it. */
export const setFoodListFilters = defineAction(type('SET_FOOD_LIST_FILTERS'), (articleId: number, filters: FoodListFilters) => ({
  articleId,
  filters,
}));
/** Asks the server, which knows what the user is allergic to and what another device has changed. */
export const fetchFoodListFilters = defineAction(type('FETCH_FOOD_LIST_FILTERS'), (articleId: number) => ({ articleId }));
export const foodListFiltersFailed = defineAction(type('FETCH_FOOD_LIST_FILTERS_FAILED'), (articleId: number) => ({ articleId }));
/** They hold the user's choice, which the server has now. `before` are those that were known when it was asked: newer ones stay. */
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
  /** Null when he wants no reminder. */
  reminderId: string | null;
  goals: readonly string[];
}
export const setGoalsAndRemindersByProgramId = defineAction(
  type('SET_PROGRAM_GOALS_AND_REMINDER'),
  ({ programId, reminderId, goals }: GoalsAndReminder & { programId: number }) => ({ programId, reminderId, goals }),
);

/** For editors: content that isn't released yet, too. */
export const enablePreviewMode = defineAction(type('ENABLE_PREVIEW_MODE'));

// Other rooms send these. Nothing listens yet.
export const checkIfUserIsEligibleToSeeArticlesActionCreator = defineAction(type('CHECK_IF_USER_IS_ELIGIBLE_TO_SEE_ARTICLES'));
export const programProceedInit = defineAction(type('PROGRAM_PROCEED_INIT'), (programId: number) => ({ programId }));
export const fetchArticlesOverviewInit = defineAction(type('FETCH_ARTICLES_OVERVIEW_INIT'));
