import { isAxiosError } from 'axios';

import { getAccessToken, getRefreshToken, setAccessToken, setRefreshToken } from '../session/sessionValues';
import { refreshTokenApi } from './plainClients';

export interface TokenPair {
  token: string;
  refreshToken: string;
}

export async function getAccessTokens(): Promise<TokenPair> {
  const { data } = await refreshTokenApi.post<TokenPair>('/v4/auth/access-tokens/');
  return data;
}

/** Whether the server has ended the session. Any other failure of a renewal, such as a network error, leaves the session valid. */
export const isSessionRefused = (error: unknown): boolean =>
  isAxiosError(error) && (error.response?.status === 401 || error.response?.status === 403);

/** Invalidates tokens on the server. With `keepalive`, the request is completed even if the app restarts meanwhile. */
export const logout = (tokens: readonly string[]) =>
  refreshTokenApi.post('v4/auth/logout/', { tokens }, { fetchOptions: { keepalive: true } });

export interface Renewal {
  /** Resolves to `undefined` when the server answered without a token. */
  newToken: Promise<string | undefined>;
  /** Whether the app was told the result. The requests that share a renewal report it only once. */
  isAnnounced: boolean;
}

let current: Renewal | undefined;

async function renew(): Promise<string | undefined> {
  const oldRefreshToken = getRefreshToken();
  const { token, refreshToken } = await getAccessTokens();
  if (getRefreshToken() !== oldRefreshToken) {
    // The user signed out, or in again, during the request: nobody may use these new tokens.
    logout([refreshToken, token]).catch(() => undefined);
    return getAccessToken() ?? undefined;
  }
  if (token) {
    void setAccessToken(token);
    void setRefreshToken(refreshToken);
  }
  if (oldRefreshToken) {
    logout([oldRefreshToken]).catch(() => undefined);
  }
  return token || undefined;
}

/** Requests that need a new token at the same moment share one renewal. */
export function renewSession(): Renewal {
  if (!current) {
    const renewal: Renewal = { newToken: renew(), isAnnounced: false };
    const end = () => {
      current = undefined;
    };
    renewal.newToken.then(end, end);
    current = renewal;
  }
  return current;
}
