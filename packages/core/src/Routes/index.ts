export { getCurrentRoute, navigate, navigationRef, NavigationService, pop } from './navigationService';
export { PersonalizedRecipesScreenNames, ScreenNames, TwoFactorAuthenticationScreenNames } from './screenNames';
