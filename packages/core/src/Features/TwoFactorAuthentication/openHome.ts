import { userGroupFlags } from '../../Account';
import { replaceRoot, ScreenNames } from '../../Routes';

/** Users in the study's control group get a smaller app until they have completed it. */
export function homeOf(groups?: readonly string[] | null): 'App' | 'ShamApp' {
  return userGroupFlags(groups ?? []).hasShamApp ? ScreenNames.ShamApp : ScreenNames.App;
}

/** Leaves the sign-in area and opens the user's home screen. */
export const openHome = (groups?: readonly string[] | null): void => replaceRoot(homeOf(groups));
