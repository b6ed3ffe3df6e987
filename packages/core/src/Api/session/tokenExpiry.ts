import { jwtClaims } from '@kelvo/platform/cryptography';

import { compareClocks, serverNowMs } from './serverClock';

/** Nothing for what can't be read. */
function momentsOf(token: string): { iat?: unknown; exp?: unknown } {
  try {
    return jwtClaims(token);
  } catch {
    return {};
  }
}

/** A token that was just given says what time it is at the server. Not to be called with a stored one. */
export function readTimeFrom(newToken: string): void {
  const { iat } = momentsOf(newToken);
  if (typeof iat === 'number') {
    compareClocks(iat * 1000);
  }
}

/** A token that doesn't say when it ends, or can't be read, is left to the server to judge. */
export function checkIfTokenExpired(token: string): boolean {
  const { exp } = momentsOf(token);
  return typeof exp === 'number' && serverNowMs() >= exp * 1000;
}

export const isUsable = (token: string | null): token is string => Boolean(token) && !checkIfTokenExpired(token ?? '');
