import { type Account } from '../accounts/accountTypes';

/** The time after a flare-up wins when somebody is in both groups, as in the app. */
export function stageOf({ metadata: { groups } }: Account) {
  return (['post_flare_up', 'flare_up'] as const).find((stage) => groups.includes(stage));
}

/** In place of the weeks, which rest meanwhile. */
export const hasCourses = (account: Account): boolean => stageOf(account) !== undefined;
