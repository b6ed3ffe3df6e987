import { nowMs } from '@kelvo/platform/clock';

import { FLARE_UP, getUserMetadataSuccess, POST_FLARE_UP, setAccountInfo } from '../Account';
import { type DietVersion, type RecipeFilterCategories } from '../Api';
import { type AppAction, defineAction, userChanged } from '../Effects';
import { avoidedTags } from './avoidedTags';

const type = <const Name extends string>(name: Name) => `[diet] ${name}` as const;

/** What the user must not eat may have changed. `useDietChange` sends it around whatever can do so. */
export const dietChanged = defineAction(type('CHANGED'));
/** A list of foods or dishes has come to the front. Another device may have changed them. */
export const dietAsked = defineAction(type('ASKED'));
/** The server has told the user's recipe filters. What is ticked there is not in his account's record. */
export const filtersHeard = defineAction(type('FILTERS_HEARD'), (filters: RecipeFilterCategories) => ({
  ticked: [...avoidedTags(filters)].sort((one, other) => one - other).join(),
}));

export interface DietState {
  /**
   * A new one with each change. What was loaded under another is not shown: it may hold what the user must not eat. It is stored, and
   * so are lists; a number that was used before would make an old one pass for new, hence the time.
   */
  version: DietVersion;
  /** What the account said last. Null after a change: then its next word is no news. */
  said: string | null;
  /** The same for the allergies and intolerances in the recipe filters. A state that an older app has stored lacks it. */
  ticked?: string | null;
}
export interface WithDiet {
  diet: DietState;
}

const after = (version: number) => Math.max(version + 1, nowMs()) as DietVersion;

interface Account {
  allergies?: unknown;
  groups?: readonly (string | null)[] | null;
}
/** What of an account's record matters here. */
export const wordOf = ({ allergies, groups }: Account): string =>
  JSON.stringify([allergies ?? [], groups?.includes(FLARE_UP) ?? false, groups?.includes(POST_FLARE_UP) ?? false]);

export function diet(state: DietState = { version: 0 as DietVersion, said: null }, action: AppAction): DietState {
  if (dietChanged.match(action) || userChanged.match(action)) {
    return { version: after(state.version), said: null, ticked: null };
  }
  if (filtersHeard.match(action) && action.ticked !== state.ticked) {
    return { ...state, version: typeof state.ticked === 'string' ? after(state.version) : state.version, ticked: action.ticked };
  }
  const account = getUserMetadataSuccess.match(action)
    ? action.authMetadata
    : setAccountInfo.match(action)
      ? action.accountInfo
      : undefined;
  const said = account && wordOf(account);
  if (!said || said === state.said) {
    return state;
  }
  return { ...state, version: state.said === null ? state.version : after(state.version), said };
}
