export { getCurrentRoute, navigate, navigationRef, NavigationService, pop, replaceRoot } from './navigationService';
export { PersonalizedRecipesScreenNames, ScreenNames, TwoFactorAuthenticationScreenNames } from './screenNames';
export { useDeepLinks } from './useDeepLinks';
