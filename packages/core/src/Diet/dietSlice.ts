import { nowMs } from '@kelvo/platform/clock';

import { FLARE_UP, getUserMetadataSuccess, POST_FLARE_UP, setAccountInfo } from '../Account';
import { type DietVersion, type RecipeFilterCategories } from '../Api';
import { type AppAction, defineAction, userChanged } from '../Effects';
import { avoidedTags } from './avoidedTags';

const type = <const Name extends string>(name: Name) => `[diet] ${name}` as const;

/** What the user must not eat may have changed. `useDietChange` dispatches this before and after every request that can change it. */
export const dietChanged = defineAction(type('CHANGED'));
/** A list of foods or dishes has come into view, so the server is asked whether another device has changed the diet. */
export const dietCheckRequested = defineAction(type('ASKED'));
/** The server has returned the user's recipe filters. The allergies selected there may not have reached the account data yet. */
export const recipeFiltersReceived = defineAction(type('FILTERS_HEARD'), (filters: RecipeFilterCategories) => ({
  ticked: [...avoidedTags(filters)].sort((one, other) => one - other).join(),
}));

export interface DietState {
  /**
   * Changes with each change of the diet. Lists that were loaded under another version are not shown, because they may contain what the
   * user must not eat. Based on the time, so that no version is used twice: otherwise a persisted list could wrongly count as current.
   */
  version: DietVersion;
  /** The last known account data, as returned by `serializeDiet`. Null after a change: the next data then don't count as another change. */
  said: string | null;
  /** The same for the allergies and intolerances in the recipe filters. Missing in a state that an older version of the app has stored. */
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
/** The part of the account data that affects the diet, serialised to detect changes. */
export const serializeDiet = ({ allergies, groups }: Account): string =>
  JSON.stringify([allergies ?? [], groups?.includes(FLARE_UP) ?? false, groups?.includes(POST_FLARE_UP) ?? false]);

export function diet(state: DietState = { version: 0 as DietVersion, said: null }, action: AppAction): DietState {
  if (dietChanged.match(action) || userChanged.match(action)) {
    return { version: after(state.version), said: null, ticked: null };
  }
  if (recipeFiltersReceived.match(action) && action.ticked !== state.ticked) {
    return { ...state, version: typeof state.ticked === 'string' ? after(state.version) : state.version, ticked: action.ticked };
  }
  const account = getUserMetadataSuccess.match(action)
    ? action.authMetadata
    : setAccountInfo.match(action)
      ? action.accountInfo
      : undefined;
  const said = account && serializeDiet(account);
  if (!said || said === state.said) {
    return state;
  }
  return { ...state, version: state.said === null ? state.version : after(state.version), said };
}
