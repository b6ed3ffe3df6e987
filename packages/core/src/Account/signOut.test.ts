/*
 * Runs a sign-out through the API client and the stored values, with the network, the reload and
 * the store replaced by mocks, and checks what is erased and what is kept. A second test checks
 * which user groups keep somebody signed in between starts.
 */
import { persistStoreKey, PREV_EMAIL, PREV_NICKNAME, PROGRAM_TYPE } from '@kelvo/app-config/constants';
import { beforeInterruption } from '@kelvo/platform/restart';
import { PersistedStoreUtil } from '@kelvo/storage';
import { type InternalAxiosRequestConfig } from 'axios';

import { mockReload } from '../../../platform/src/restart/testing';
import { clearTokens, connectApi, loadTokens, refreshTokenApi, setAccessToken, setAuthType, setDeviceKey, setRefreshToken } from '../Api';
import { getDisableAutoLogin, getSavedProfile, persistSavedProfile, persistUserGroups, resetApp, shouldKeepUserLoggedIn } from '.';

const stored = async (...keys: string[]) => Promise.all(keys.map((key) => PersistedStoreUtil.getSecureItem(key)));

test('ends the session and restarts once, without waiting for the server, and remembers the user for the sign-in screens', async () => {
  const reload = jest.fn();
  mockReload(reload);
  // Never settles, so the test would time out if the sign-out waited for the answer.
  const send = jest.fn<Promise<never>, [InternalAxiosRequestConfig]>(() => new Promise(() => undefined));
  // Replaces only the transport. The client's interceptors still run, which is why the token
  // header can be checked below.
  refreshTokenApi.defaults.adapter = send;
  const getState = () => ({ accountInfo: { programType: 'IBD', nickname: 'Ada' } });
  connectApi({ dispatch: jest.fn(), getState, tokenRenewed: jest.fn(), locked: jest.fn(), resetApp });
  await loadTokens();
  await Promise.all([setAccessToken('access'), setRefreshToken('refresh'), setDeviceKey('device'), setAuthType('combined')]);
  await persistSavedProfile({ email: 'ada@example.org' });

  const save = jest.fn(async () => undefined);
  const forget = beforeInterruption(save);
  // Two calls at once must share one sign-out: one save, one logout request and one reload.
  await Promise.all([resetApp(), resetApp()]);
  forget();
  expect(save).toHaveBeenCalledTimes(1); // the unfinished input

  expect(send.mock.calls).toMatchObject([
    [{ url: 'v4/auth/logout/', data: '{"tokens":["refresh","access"]}', headers: { 'Kelvo-Token': 'refresh' } }],
  ]);
  expect(reload).toHaveBeenCalledTimes(1);
  expect(await stored(persistStoreKey.accessToken, persistStoreKey.refreshToken)).toEqual([null, null]);
  expect(await stored(persistStoreKey.publicDeviceKey, persistStoreKey.authType)).toEqual(['device', 'combined']);
  // The nickname and the program come from the connected state, the address from the saved
  // profile.
  expect(await stored(PREV_EMAIL, PREV_NICKNAME, PROGRAM_TYPE)).toEqual(['ada@example.org', 'Ada', 'IBD']);
  expect([await getSavedProfile(), await getDisableAutoLogin()]).toEqual([{ email: 'ada@example.org' }, 'true']);
});

// Next to 'ibd_intervention_group', the exact name 'doctors' gives false but 'doctors_of_berlin'
// gives true, so the whole name has to match.
test.each([
  [['ibs_study'], true],
  [['ibs_control_group'], true],
  [['ibd_intervention_group', 'doctors'], false],
  [['ibd_intervention_group', 'doctors', 'pre_pilot_study'], true],
  [['ibd_intervention_group', 'doctors_of_berlin'], true],
  [['study_of_nothing'], false],
  [[], false],
  [undefined, false],
])('the groups %j keep the user signed in between starts: %s', async (groups, isKept) => {
  await clearTokens();
  await persistUserGroups(groups);
  // A second write without a list must not erase the first; otherwise the cases that expect true
  // would fail.
  await persistUserGroups(undefined);
  expect(await shouldKeepUserLoggedIn()).toBe(isKept);
});
