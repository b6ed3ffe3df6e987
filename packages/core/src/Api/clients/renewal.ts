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

/** Only the server can end a session. A renewal that failed on the way there says nothing about it. */
export const isSessionRefused = (error: unknown): boolean =>
  isAxiosError(error) && (error.response?.status === 401 || error.response?.status === 403);

/** Invalidates tokens on the server. The request goes on when the app restarts meanwhile. */
export const logout = (tokens: readonly string[]) =>
  refreshTokenApi.post('v4/auth/logout/', { tokens }, { fetchOptions: { keepalive: true } });

export interface Renewal {
  /** Nothing when the server answered without a token. */
  newToken: Promise<string | undefined>;
  /** The store of the app was told. */
  isAnnounced: boolean;
}

let current: Renewal | undefined;

async function renew(): Promise<string | undefined> {
  const oldRefreshToken = getRefreshToken();
  const { token, refreshToken } = await getAccessTokens();
  if (getRefreshToken() !== oldRefreshToken) {
    // The user signed out, or in anew, while the server answered: nobody may go on with this pair.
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
