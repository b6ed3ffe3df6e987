import { getRefreshToken, isTokenLoaded, loadTokens } from '../session/sessionValues';
import { lazyClient } from './createClient';

/** For calls that send the refresh token. It doesn't react to a 401: a renewal must never trigger another renewal. */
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

/** For the steps of a sign-in or sign-up, which send their own tokens. */
export const loginApi = lazyClient();
