import { persistStoreKey, PREV_EMAIL } from '@kelvo/app-config/constants';
import { PersistedStoreUtil } from '@kelvo/storage';
import { type InternalAxiosRequestConfig } from 'axios';

import { api, refreshTokenApi, renewSession } from '../../Api';
import { checkUserSession } from './checkUserSession';
import { UserSessionStatus } from './sessionStatus';

const session = { [persistStoreKey.accessToken]: 'a', [persistStoreKey.refreshToken]: 'r' };
const groups = (...names: string[]) => ({ [persistStoreKey.userGroups]: JSON.stringify(names) });
const profile = { [persistStoreKey.userProfile]: JSON.stringify({ email: 'ada@example.org', nickname: 'Ada' }) };
const done = { onboardingDoneOnDate: '2026-01-01' };

/** `renewal`: the status with which the server answers the renewal of the session, omitted when it doesn't answer. */
type Server = { renewal?: number; account?: object };

function serve({ renewal, account = done }: Server) {
  const answer = (status: number | undefined, data: object) => (config: InternalAxiosRequestConfig) => {
    const response = status && { status, data, statusText: '', headers: {}, config };
    return response && status < 300
      ? Promise.resolve(response)
      : Promise.reject(Object.assign(new Error('failed'), { isAxiosError: true, config, response }));
  };
  refreshTokenApi.defaults.adapter = answer(renewal, { token: 'newer', refreshToken: 'newer' }) as never;
  api.defaults.adapter = answer(200, account) as never;
}

async function check(stored: Record<string, string>, server: Server) {
  const names = [...Object.values(persistStoreKey), PREV_EMAIL];
  await Promise.all(names.map((name) => PersistedStoreUtil.setSecureItem(name, stored[name] ?? '')));
  serve(server);
  return UserSessionStatus[(await checkUserSession()).status];
}

test.each<[string, Record<string, string>, Server, keyof typeof UserSessionStatus]>([
  ['a fresh device', {}, { renewal: 401 }, 'NO_DATA'],
  ['a fresh device while the server is unreachable', {}, {}, 'NO_DATA'],
  ['the e-mail address of a former user', { [PREV_EMAIL]: 'ada@example.org' }, { renewal: 401 }, 'LOGGED_OUT_NO_DEVICE_KEY'],
  ['a known user without a session', profile, { renewal: 401 }, 'LOGGED_OUT'],
  ['a new sign-up on the phone of another user', { ...profile, [persistStoreKey.registerToken]: 'r' }, {}, 'NOT_ONBOARDED'],
  ['a session', { ...session, ...profile }, { renewal: 200 }, 'LOGGED_OUT'],
  ['the session of a study member', { ...session, ...groups('ibs_study') }, { renewal: 200 }, 'LOGGED_IN'],
  ['the session of a doctor in a treated group', { ...session, ...groups('doctors', 'ibs_control_group') }, { renewal: 200 }, 'LOGGED_OUT'],
  ['the ended session of a study member', { ...session, ...groups('ibs_study') }, { renewal: 401 }, 'LOGGED_OUT'],
  ['a session with an unfinished sign-up', session, { renewal: 200, account: {} }, 'NOT_ONBOARDED'],
])('returns the right status for %s', async (_, stored, server, status) => {
  expect(await check(stored, server)).toBe(status);
});

test('rejects instead of signing the user out when the server cannot be reached', async () => {
  await expect(check({ ...session, ...groups('ibs_study') }, {})).rejects.toThrow('could not be checked');
  await expect(check({ ...session, ...groups('ibs_study') }, { renewal: 503 })).rejects.toThrow('could not be checked');
});

test('shares its renewal with other requests that need a new token, since a second renewal would end the session', async () => {
  const requests: (string | undefined)[] = [];
  let other: Promise<unknown> | undefined;
  const watch = refreshTokenApi.interceptors.request.use((config) => {
    requests.push(config.url);
    other ??= renewSession().newToken;
    return config;
  });
  expect(await check({ ...session, ...groups('ibs_study') }, { renewal: 200 })).toBe('LOGGED_IN');
  await other;
  refreshTokenApi.interceptors.request.eject(watch);
  expect(requests.filter((url) => url?.includes('access-tokens'))).toHaveLength(1);
});
