import { userGroupFlags } from '../../Account';
import { replaceRoot, ScreenNames } from '../../Routes';

/** Leaves the sign-in area. The study's control group has a smaller app until it has finished that. */
export function openHome(groups?: readonly string[] | null): void {
  const { userInControlGroup, isShamAppCompleted } = userGroupFlags(groups ?? []);
  replaceRoot(userInControlGroup && !isShamAppCompleted ? ScreenNames.ShamApp : ScreenNames.App);
}
