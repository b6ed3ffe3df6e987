export { type DeepLinkTestResult, isSignInComplete, NotificationDeepLinkHandler, openChatRoom } from './NotificationDeepLinkHandler';
export { closeScreen, getCurrentRoute, navigate, navigationRef, NavigationService, pop, replaceRoot } from './navigationService';
export { PersonalizedRecipesScreenNames, type RouteName, ScreenNames, TwoFactorAuthenticationScreenNames } from './screenNames';
export { PENDING_DEEP_LINK, storePendingDeepLink } from './pendingDeepLink';
export { useDeepLinks } from './useDeepLinks';
