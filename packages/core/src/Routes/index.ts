export { getCurrentRoute, navigate, navigationRef, NavigationService, pop, replaceRoot } from './navigationService';
export { PersonalizedRecipesScreenNames, type RouteName, ScreenNames, TwoFactorAuthenticationScreenNames } from './screenNames';
export { useDeepLinks } from './useDeepLinks';
