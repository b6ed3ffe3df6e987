export { articlesBelongings } from './articlesBelongings';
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
