export {
  checkIfUserIsEligibleToSeeArticlesActionCreator,
  enablePreviewMode,
  fetchArticleRecipeListInit,
  fetchArticlesOverviewInit,
  fetchGoalsInit,
  fetchProgramsInit,
  patchArticleProgressInit,
  programProceedInit,
  setGoalsAndRemindersByProgramId,
} from './articlesActions';
export { articlesBelongings } from './articlesBelongings';
export { ArticlesDBService } from './content/ArticlesDBService';
export { articlesEpics } from './articlesEpics';
export { getProgramGoalsAndReminder, goalsAndReminderSet } from './articlesSelectors';
export { articlesReducer, type WithArticles } from './articlesSlice';
export {
  type ArticleChapter,
  type ArticleSummary,
  isTakeway,
  type ProgramArticle,
  type QuizQuestion,
  type TakeawayChapter,
} from './articleRecord';
export {
  type ArticleType,
  ArticleTypes,
  FoodItemCategories,
  type FoodItemCategory,
  getArticleTitleFromType,
  PROGRAM_TYPE,
} from './articleTypes';
export { useWaitForProgressReports } from './hooks/useWaitForProgressReports';
export { formatTime, getDuration } from './model/duration';
export { getActualCurrentPhase, isActionRequired, MAX_PROGRAM_WEEKS } from './model/phases';
export {
  ArticleCardStatus,
  CourseStatus,
  getCourseGroupStatus,
  getCourseStatus,
  isArticleCompleted,
  type Progress,
} from './model/progress';
export { navigateToArticle } from './navigateToArticle';
export { emitProgressUpdate, useProgressUpdateListener } from './progressUpdate';
export { fetchSuggestedArticle, suggestedArticleReducer } from './content/suggestedArticle';
