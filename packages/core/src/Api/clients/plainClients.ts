import { getRefreshToken, isTokenLoaded, loadTokens } from '../session/sessionValues';
import { lazyClient } from './createClient';

/** Token calls. A refused one goes straight to its caller: renewing must never ask for a renewal. */
export const refreshTokenApi = lazyClient((client) => {
  client.interceptors.request.use(async (request) => {
    if (!isTokenLoaded()) {
      await loadTokens();
    }
    const refreshToken = getRefreshToken();
    if (refreshToken) {
      request.headers.set('Kelvo-Token', refreshToken);
    }
    return request;
  });
});

/** For calls that must not carry a session. */
export const apiWithoutAuth = lazyClient();

/** For the steps of a sign-in or sign-up, which bring tokens of their own. */
export const loginApi = lazyClient();
