export { ArticleButton, type ArticleButtonProps } from './ArticleButton';
export { BottomSheetTouchable } from './BottomSheetTouchable';
export { Button, type ButtonProps } from './Button';
export { RoundCloseButton } from './RoundCloseButton';
export { TemplateButton, type TemplateButtonProps } from './TemplateButton';
export { TemplateTextButton, type TemplateTextButtonProps } from './TemplateTextButton';
export { createHapticFeedback, TemplateTouchable, type TemplateTouchableProps } from './TemplateTouchable';
export { TouchableKelvo, type TouchableKelvoProps } from './TouchableKelvo';
