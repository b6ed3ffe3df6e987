export { articlesBelongings } from './articlesBelongings';
export { type ArticleType, ArticleTypes, getArticleTitleFromType, PROGRAM_TYPE } from './articleTypes';
export { formatTime, getDuration } from './model/duration';
export {
  ArticleCardStatus,
  CourseStatus,
  getCourseGroupStatus,
  getCourseStatus,
  isArticleCompleted,
  type Progress,
} from './model/progress';
