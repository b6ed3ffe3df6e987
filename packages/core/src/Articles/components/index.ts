export { ArticleCard, type ArticleCardProps } from './ArticleCard';
export { BackButton } from '../../UI/headers';
// Dialogs and dropdowns need these two as well, so they live among the controls.
export { ArticleButton as Button, BottomSheetTouchable } from '../../UI/buttons';
