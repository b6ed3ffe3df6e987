import { jwtClaims } from '@kelvo/platform/cryptography';

import { setServerTime, serverNowMs } from './serverClock';

/** When the token was issued and when it expires. An empty object if the token can't be parsed. */
function momentsOf(token: string): { iat?: unknown; exp?: unknown } {
  try {
    return jwtClaims(token);
  } catch {
    return {};
  }
}

/** Reads the server's current time from a token that it has just issued. Must not be called with a stored token. */
export function syncServerClock(newToken: string): void {
  const { iat } = momentsOf(newToken);
  if (typeof iat === 'number') {
    setServerTime(iat * 1000);
  }
}

/** False for a token without an expiry time, or one that can't be parsed: the server decides whether it is valid. */
export function checkIfTokenExpired(token: string): boolean {
  const { exp } = momentsOf(token);
  return typeof exp === 'number' && serverNowMs() >= exp * 1000;
}

export const isUsable = (token: string | null): token is string => Boolean(token) && !checkIfTokenExpired(token ?? '');
