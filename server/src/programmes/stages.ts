import { type Account } from '../accounts/accountTypes';

/** `post_flare_up` wins when the user is in both groups, as in the app. */
export function stageOf({ metadata: { groups } }: Account) {
  return (['post_flare_up', 'flare_up'] as const).find((stage) => groups.includes(stage));
}

/** In and after a flare-up the user has courses instead of the weeks, which are paused. */
export const hasCourses = (account: Account): boolean => stageOf(account) !== undefined;
