export { BackButton } from '../UI';
// Dialogs and dropdowns need these two as well, so they live among the controls.
export { ArticleButton as Button, BottomSheetTouchable } from '../UI';
