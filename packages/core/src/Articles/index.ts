export { type ArticleType, ArticleTypes, getArticleTitleFromType, PROGRAM_TYPE } from './articleTypes';
export { ArticleCard, type ArticleCardProps } from './components/ArticleCard';
export { formatTime, getDuration } from './model/duration';
export {
  ArticleCardStatus,
  CourseStatus,
  getCourseGroupStatus,
  getCourseStatus,
  isArticleCompleted,
  type Progress,
} from './model/progress';
export { BackButton } from '../UI/headers';
// Dialogs and dropdowns need these two as well, so they live among the controls.
export { ArticleButton as Button, BottomSheetTouchable } from '../UI/buttons';
