import { AccountInfo, formatDiseases, mapAccountInfoToRealmAccountInfo } from '@kelvo/database';

import { type ServerMetadata } from '../Api';
import { type AppAction, defineAction } from '../Effects';
import { AccountInfoService } from './AccountInfoService';
import { postMetadataActionCreator, postMetadataSuccess } from './authSlice';
import { getProgramTypeFromDiseases, type ProgramType } from './model/accountTypes';

export type AccountInfoState = AccountInfo & {
  programType?: ProgramType | null;
  /** What was changed on this device and has not reached the server yet. Outlives the run: he may have been offline. */
  changedFields?: readonly string[];
  /** The favourite foods before the first change that has not reached the server yet. */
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
export const favouriteFoodsNotSent = defineAction(type('FAVOURITE_FOODS_NOT_SENT'), (before: readonly number[]) => ({ before }));
export const getUserMetadata = defineAction(type('GET_USER_META_DATA'));
export const getUserMetadataSuccess = defineAction(type('GET_USER_META_DATA_SUCCESS'), (authMetadata: ServerMetadata) => ({
  authMetadata,
}));
export const getUserMetadataFailed = defineAction(type('GET_USER_META_DATA_FAILED'), (error: unknown) => ({ error }));

const emptyAccount = (): AccountInfoState =>
  Object.assign(mapAccountInfoToRealmAccountInfo({ ...new AccountInfo() }), { realmIdString: '', hasPassword: false });

/** The device's own record, laid over what is shown. */
const withStored = (state: AccountInfoState, accountInfo: AccountInfo): AccountInfoState => ({
  ...state,
  ...accountInfo,
  diseases: formatDiseases(accountInfo.diseases) ?? [],
  programType: state.programType || getProgramTypeFromDiseases(accountInfo),
});

const isSame = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);
/** The last one is the store's own mark. Epics see it in the state, the slice doesn't: it would count as changed for ever. */
const neverSent = new Set(['realmIdString', 'needsSync', 'password', 'onboardingDoneOnDate', 'timestampLastModified', '_persist']);

const withChanges = (state: AccountInfoState, names: readonly string[]): AccountInfoState => ({
  ...state,
  changedFields: [...new Set([...(state.changedFields ?? []), ...names])],
});

/** A disease that this app doesn't know is shown as another one. That is no change: the server must keep its own. */
const changesOf = (state: AccountInfoState, accountInfo: AccountInfo) =>
  Object.entries({ ...accountInfo, diseases: formatDiseases(accountInfo.diseases) ?? [] })
    .filter(([name, value]) => !neverSent.has(name) && !isSame(value, state[name as keyof AccountInfo]))
    .map(([name]) => name);

/** The part of the account that only this device knows. */
export const unsentChanges = (account: AccountInfoState): Record<string, unknown> =>
  Object.fromEntries((account.changedFields ?? []).map((name) => [name, account[name as keyof AccountInfo]]));

/** The server takes the whole list of favourite foods, and another device may have changed it since: only this one's changes are added. */
export function joinedFavourites(
  present: readonly number[],
  { favouriteFoodItems: own, favouriteFoodsBefore = [] }: AccountInfoState,
): number[] {
  const before = new Set(favouriteFoodsBefore);
  const kept = present.filter((id) => own.includes(id) || !before.has(id));
  return [...new Set([...kept, ...own.filter((id) => !before.has(id))])];
}

const asText = (moment: string | null | undefined) => moment || undefined;

/** The server's record. It never knows which foods were used last. */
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

/** The database is open before the store is made, so the first screen already knows the user. */
export function accountInfoReducer(
  state: AccountInfoState = AccountInfoService.get() ?? emptyAccount(),
  action: AppAction,
): AccountInfoState {
  if (accountInfoUpdateSuccess.match(action)) {
    return withChanges(withStored(state, action.accountInfo), changesOf(state, action.accountInfo));
  }
  if (setAccountInfo.match(action)) {
    return withStored(state, action.accountInfo);
  }
  if (favouriteFoodsNotSent.match(action)) {
    const isFirst = !state.changedFields?.includes('favouriteFoodItems');
    return withChanges(isFirst ? { ...state, favouriteFoodsBefore: action.before } : state, ['favouriteFoodItems']);
  }
  if (postMetadataActionCreator.match(action)) {
    return withChanges(state, action.changedFields);
  }
  if (postMetadataSuccess.match(action)) {
    const isUnsent = (name: string) =>
      !neverSent.has(name) && !(name in action.uploaded && isSame(action.uploaded[name], state[name as keyof AccountInfo]));
    return { ...state, changedFields: state.changedFields?.filter(isUnsent) };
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
