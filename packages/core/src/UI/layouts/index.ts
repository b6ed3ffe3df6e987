export { Fold, type FoldProps } from './Fold';
export { KeyboardLayout, type KeyboardLayoutProps } from './KeyboardLayout';
export { MainLayout, type MainLayoutProps } from './MainLayout';
export { NavigationHeader, type HeaderLeftButton, type HeaderRightButton, type NavigationHeaderProps } from './NavigationHeader';
export { PrimaryStatusBar } from './PrimaryStatusBar';
export { SafeAreaViewWithInsets, type Edge, type SafeAreaViewWithInsetsProps } from './SafeAreaViewWithInsets';
export { useInsets } from './useInsets';
export { useKeyboardHeight } from './useKeyboardHeight';
export { withStatusBarChange } from './withStatusBarChange';
