import { AccountInfo, formatDiseases, mapAccountInfoToRealmAccountInfo } from '@kelvo/database';

import { type ServerMetadata } from '../Api';
import { type AppAction, defineAction } from '../Effects';
import { AccountInfoService } from './AccountInfoService';
import { postMetadataSuccess } from './authSlice';
import { getProgramTypeFromDiseases, type ProgramType } from './model/accountTypes';

export type AccountInfoState = AccountInfo & {
  programType?: ProgramType | null;
  /** The fields that were changed on this device and not uploaded yet. Persisted, because the user may close the app while offline. */
  changedFields?: readonly string[];
  /**
   * The favourite foods before the first change that was not uploaded yet. Of the foods that the user has toggled since then, it contains
   * exactly those that are no favourites now.
   */
  favouriteFoodsBefore?: readonly number[];
};
export interface WithAccountInfo {
  accountInfo: AccountInfoState;
}

const type = <const Name extends string>(name: Name) => `[accountInfo] ${name}` as const;

export const accountInfoUpdate = defineAction(type('UPDATE'), (args: Partial<AccountInfo>) => ({ args }));
export const accountInfoUpdateSuccess = defineAction(type('UPDATE_SUCCESS'), (accountInfo: AccountInfo) => ({ accountInfo }));
export const accountInfoUpdateFailed = defineAction(type('UPDATE_FAILED'));
const accountInfoDeleteSuccess = defineAction(type('DELETE_SUCCESS'));
export const setAccountInfo = defineAction(type('SET_ACCOUNT_INFO'), (accountInfo: AccountInfo) => ({ accountInfo }));
export const getUserMetadata = defineAction(type('GET_USER_META_DATA'));
export const getUserMetadataSuccess = defineAction(type('GET_USER_META_DATA_SUCCESS'), (authMetadata: ServerMetadata) => ({
  authMetadata,
}));
export const getUserMetadataFailed = defineAction(type('GET_USER_META_DATA_FAILED'), (error: unknown) => ({ error }));

const emptyAccount = (): AccountInfoState =>
  Object.assign(mapAccountInfoToRealmAccountInfo({ ...new AccountInfo() }), { realmIdString: '', hasPassword: false });

/** Merges the record from the device's database into the state. */
const withStored = (state: AccountInfoState, accountInfo: AccountInfo): AccountInfoState => ({
  ...state,
  ...accountInfo,
  diseases: formatDiseases(accountInfo.diseases) ?? [],
  programType: state.programType || getProgramTypeFromDiseases(accountInfo),
});

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
/**
 * The recently used foods exist only on this device. `_persist` belongs to redux-persist. Epics see it in the state, but this reducer
 * doesn't, so it would always count as changed.
 */
const neverSent = new Set([
  'realmIdString',
  'needsSync',
  'password',
  'onboardingDoneOnDate',
  'timestampLastModified',
  'foodItemRecentlyUsedIds',
  '_persist',
]);

const withChanges = (state: AccountInfoState, names: readonly string[]): AccountInfoState => ({
  ...state,
  changedFields: [...new Set([...(state.changedFields ?? []), ...names])],
});

/** `formatDiseases` replaces diseases that this app doesn't know. That doesn't count as a change: the server must keep its own value. */
const changesOf = (state: AccountInfoState, accountInfo: AccountInfo) =>
  Object.entries({ ...accountInfo, diseases: formatDiseases(accountInfo.diseases) ?? [] })
    .filter(([name, value]) => !neverSent.has(name) && !isSame(value, state[name as keyof AccountInfo]))
    .map(([name]) => name);

/** The fields that still have to be sent after an upload: it didn't contain them, or they have changed since it began. */
export const fieldsToSend = (account: AccountInfoState, uploaded: Record<string, unknown>): string[] =>
  (account.changedFields ?? []).filter(
    (name) => !neverSent.has(name) && !(name in uploaded && isSame(uploaded[name], account[name as keyof AccountInfo])),
  );

/**
 * The changed fields that were not uploaded yet, with their values. Older versions of the app have also stored names of `neverSent` in
 * `changedFields`.
 */
export const unsentChanges = (account: AccountInfoState): Record<string, unknown> =>
  Object.fromEntries(
    (account.changedFields ?? []).filter((name) => !neverSent.has(name)).map((name) => [name, account[name as keyof AccountInfo]]),
  );

/**
 * The new `favouriteFoodsBefore` when the user's favourites change to `chosen`. A food that was toggled twice counts as changed, too: the
 * first change may have reached the server although its answer got lost.
 */
function foodsBefore(state: AccountInfoState, chosen: readonly number[]): number[] {
  const { favouriteFoodItems: present, changedFields, favouriteFoodsBefore = [] } = state;
  const isToggled = (id: number) => present.includes(id) !== chosen.includes(id);
  const before = changedFields?.includes('favouriteFoodItems') ? favouriteFoodsBefore : present;
  return [...before.filter((id) => !isToggled(id)), ...present.filter(isToggled)];
}

/**
 * Applies this device's changes to the server's present list of favourite foods. An upload replaces the whole list, which another device
 * may have changed in the meantime.
 */
export function mergeFavourites(
  present: readonly number[],
  { favouriteFoodItems: own, favouriteFoodsBefore = [] }: AccountInfoState,
): number[] {
  const before = new Set(favouriteFoodsBefore);
  const kept = present.filter((id) => own.includes(id) || !before.has(id));
  return [...new Set([...kept, ...own.filter((id) => !before.has(id))])];
}

const asText = (moment: string | null | undefined) => moment || undefined;

/** Merges the server's record into the state, except the recently used foods, which exist only on this device. */
const withServer = (state: AccountInfoState, server: ServerMetadata): AccountInfoState =>
  Object.assign(
    {
      ...state,
      ...server,
      favouriteFoodItems: server.favouriteFoodItems ?? state.favouriteFoodItems,
      foodItemRecentlyUsedIds: state.foodItemRecentlyUsedIds,
      email: server.email,
      birthdate: asText(server.birthdate),
      acceptedPrivacyTimestamp: asText(server.acceptedPrivacyTimestamp),
      acceptedTermsOfUseTimestamp: asText(server.acceptedTermsOfUseTimestamp),
      acceptedTrackingTimestamp: asText(server.acceptedTrackingTimestamp),
      diseases: formatDiseases(server.diseases) ?? [],
      programType: getProgramTypeFromDiseases(server),
    },
    unsentChanges(state),
  ) as unknown as AccountInfoState;

/** The initial state comes from the database, which is open before the store is created. So the first screen already knows the user. */
export function accountInfoReducer(
  state: AccountInfoState = AccountInfoService.get() ?? emptyAccount(),
  action: AppAction,
): AccountInfoState {
  if (accountInfoUpdateSuccess.match(action)) {
    const favouriteFoodsBefore = foodsBefore(state, action.accountInfo.favouriteFoodItems);
    return withChanges({ ...withStored(state, action.accountInfo), favouriteFoodsBefore }, changesOf(state, action.accountInfo));
  }
  if (setAccountInfo.match(action)) {
    return withStored(state, action.accountInfo);
  }
  if (postMetadataSuccess.match(action)) {
    return { ...state, changedFields: fieldsToSend(state, action.uploaded) };
  }
  if (getUserMetadataSuccess.match(action)) {
    return withServer(state, action.authMetadata);
  }
  return accountInfoDeleteSuccess.match(action) ? emptyAccount() : state;
}

const RECENT_FOODS = 11;

export const recentFoodIds = (account: Pick<AccountInfoState, 'foodItemRecentlyUsedIds'>) =>
  account.foodItemRecentlyUsedIds.slice(0, RECENT_FOODS);

const byId = (ids: readonly (string | number)[]): Record<string, true> => Object.fromEntries(ids.map((id) => [id, true]));

export const getFavoriteFoodItemsIds = ({ accountInfo }: WithAccountInfo) => accountInfo.favouriteFoodItems;
export const getFavoriteFoodItemsById = ({ accountInfo }: WithAccountInfo) => byId(accountInfo.favouriteFoodItems);
export const getRecentlyUsedFoodItemsById = ({ accountInfo }: WithAccountInfo) => byId(recentFoodIds(accountInfo));
export const getUserGroups = ({ accountInfo }: WithAccountInfo) => accountInfo.groups;
export const getProgramType = ({ accountInfo }: WithAccountInfo): ProgramType | undefined =>
  accountInfo.diseases.length > 0 ? getProgramTypeFromDiseases(accountInfo) : (accountInfo.programType ?? undefined);
