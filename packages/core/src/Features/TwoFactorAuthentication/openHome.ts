import { userGroupFlags } from '../../Account';
import { replaceRoot, ScreenNames } from '../../Routes';

/** The study's control group has a smaller app until it has finished that. */
export function homeOf(groups?: readonly string[] | null): 'App' | 'ShamApp' {
  const { userInControlGroup, isShamAppCompleted } = userGroupFlags(groups ?? []);
  return userInControlGroup && !isShamAppCompleted ? ScreenNames.ShamApp : ScreenNames.App;
}

/** Leaves the sign-in area. */
export const openHome = (groups?: readonly string[] | null): void => replaceRoot(homeOf(groups));
