export { BackButton } from '../../UI/headers';
// These two buttons live in `UI/buttons`, because dialogs and dropdowns need them as well.
export { ArticleButton as Button, BottomSheetTouchable } from '../../UI/buttons';
export { OfflineWarning } from '../../UI/overlays';
export { FoodCard } from '../foodLists/components/FoodCard';
export { FoodFilterGroup } from '../foodLists/components/FoodFilterGroup';
export { FoodItemLabel } from '../foodLists/components/FoodItemLabel';
export { type FoodRating } from '../foodLists/model/foodRating';
export { FoodListIntroModal } from '../foodLists/components/FoodListIntroModal';
export { LabelDropdown } from '../foodLists/components/LabelDropdown';
export { ArticleCard, type ArticleCardProps } from './ArticleCard';
export { ArticleHeader, type ArticleHeaderProps } from './ArticleHeader';
export { ArticleRating, type ArticleRatingProps } from './ArticleRating';
export { Divider } from './Divider';
export { EmptyFoodListPlaceholder } from './EmptyFoodListPlaceholder';
export { AddGoalButton, type AddGoalButtonProps, RemoveGoalButton } from './goalRows';
export { NotFound } from './NotFound';
export { SkeletonPlaceholder, type SkeletonPlaceholderProps, SkeletonPlaceholderTypes } from './SkeletonPlaceholder';
export { StrippedProgressBar } from './StrippedProgressBar';
