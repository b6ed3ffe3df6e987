import { country, timeZone } from '@kelvo/platform/device';
import { isAxiosError } from 'axios';
import { catchError, distinctUntilChanged, EMPTY, filter, from, map, mergeMap, type Observable, of, switchMap, timer } from 'rxjs';

import { type AppAction, type AppEpic, type EpicDependencies, appHasComeForeground, appOpened, authenticateSuccess, on } from '../Effects';
import {
  type AccountInfoState,
  accountInfoUpdate,
  accountInfoUpdateSuccess,
  fieldsToSend,
  mergeFavourites,
  setAccountInfo,
  unsentChanges,
  type WithAccountInfo,
} from './accountInfoSlice';
import { AccountInfoService } from './AccountInfoService';
import {
  isAuthenticated,
  postMetadataActionCreator,
  postMetadataErrorActionCreator,
  postMetadataSuccess,
  setCountryCode,
  type WithAuth,
} from './authSlice';
import { type WithAccountRestoration } from './restorationSlice';

/**
 * Uploads the phone's time zone when it differs from the account's. The server uses it to count the user's days, for example for program
 * weeks and reports. Each change is uploaded only once: if the server stores the zone under another name, the uploads would never end.
 */
const keepTimezoneEpic: AppEpic<WithAccountInfo> = (actions, state) =>
  actions.pipe(
    on(setAccountInfo, appHasComeForeground),
    map(() => state.value.accountInfo),
    filter(({ username }) => Boolean(username)),
    map(({ username, timezone }) => ({ username, timezone, present: timeZone() })),
    distinctUntilChanged((before, after) => before.username === after.username && before.present === after.present),
    filter(({ timezone, present }) => timezone !== present),
    map(({ present }) => accountInfoUpdate({ timezone: present })),
  );

type UploadState = WithAuth & WithAccountInfo & WithAccountRestoration;

function mayUpload(state: UploadState): boolean {
  const { isConfirmed, didRequest, isFetching } = state.accountRestoration;
  return state.accountInfo.didRestoreiOSAccountAfterAppMigration && isAuthenticated(state) && !isConfirmed && !didRequest && !isFetching;
}

const statusOf = (error: unknown) => (isAxiosError(error) ? (error.response?.status ?? 0) : 0);

async function upload(server: EpicDependencies['server'], account: AccountInfoState, changes: Record<string, unknown>) {
  if (!('favouriteFoodItems' in changes)) {
    return server.patchMetadata(changes);
  }
  const { data } = await server.getUserMetadata();
  return server.patchMetadata({ ...changes, favouriteFoodItems: mergeFavourites(data.favouriteFoodItems ?? [], account) });
}

/**
 * Uploads only the fields that were changed on this device, so that a stale or empty copy never overwrites the server's data. A failed
 * upload is repeated with the next change, when the user returns to the app, or after the next start.
 */
const postMetaDataEpic: AppEpic<UploadState> = (actions, state, { server }) => {
  /** Resolves when the latest upload has ended. The next one waits for it: simultaneous uploads could arrive in the wrong order. */
  let latest: Promise<unknown> = Promise.resolve();
  const send = (): Observable<AppAction> => {
    const uploaded = unsentChanges(state.value.accountInfo);
    const answer = upload(server, state.value.accountInfo, uploaded);
    latest = answer.catch(() => undefined);
    return from(answer).pipe(
      mergeMap(({ status, data }): Observable<AppAction> => {
        if (status !== 200) {
          return of(postMetadataErrorActionCreator(status));
        }
        const account = AccountInfoService.synchronize(data, fieldsToSend(state.value.accountInfo, uploaded));
        return account ? of(postMetadataSuccess(uploaded), setAccountInfo(account)) : of(postMetadataErrorActionCreator(status));
      }),
      catchError((error: unknown) => of(postMetadataErrorActionCreator(statusOf(error)))),
    );
  };
  return actions.pipe(
    on(postMetadataActionCreator, accountInfoUpdateSuccess, setAccountInfo, appHasComeForeground),
    mergeMap((action) => timer(1).pipe(map(() => action))),
    filter(
      (action) =>
        mayUpload(state.value) && (postMetadataActionCreator.match(action) || Boolean(state.value.accountInfo.changedFields?.length)),
    ),
    switchMap(() =>
      from(latest).pipe(
        filter(() => mayUpload(state.value)), // the user may have signed out in the meantime
        mergeMap(send),
      ),
    ),
  );
};

const patchDeviceCountryCodeIfNeededEpic: AppEpic<WithAuth> = (actions, state, { server }) =>
  actions.pipe(
    on(appOpened, appHasComeForeground, authenticateSuccess),
    filter(() => isAuthenticated(state.value)),
    switchMap(() => {
      const own = country();
      const previous = state.value.auth.previousCountryCode;
      if (!own) {
        return EMPTY;
      }
      if (own === previous) {
        return of(setCountryCode(own));
      }
      return from(server.patchDeviceCountry(own)).pipe(
        map(() => setCountryCode(own)),
        catchError(() => of(setCountryCode(previous))),
      );
    }),
  );

export const authEpics: readonly AppEpic<UploadState>[] = [postMetaDataEpic, keepTimezoneEpic, patchDeviceCountryCodeIfNeededEpic];
