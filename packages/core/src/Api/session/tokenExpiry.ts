import { nowMs } from '@kelvo/platform/clock';
import { jwtClaims } from '@kelvo/platform/cryptography';

/** Nothing for what can't be read. */
function momentsOf(token: string): { iat?: unknown; exp?: unknown } {
  try {
    return jwtClaims(token);
  } catch {
    return {};
  }
}

/**
 * How far the phone's clock was ahead of the server's when the last token came: some are set by hand, to the wrong hour or year, and would
 * find each token expired. One that is behind asks the server once too often, and may be put right at any moment: that counts as none.
 */
let aheadMs = 0;

/** To be called with each token when it arrives, and never with a stored one. */
export function compareClocks(newToken: string): void {
  const { iat } = momentsOf(newToken);
  if (typeof iat === 'number') {
    aheadMs = Math.max(0, nowMs() - iat * 1000);
  }
}

/** A token that doesn't say when it ends, or can't be read, is left to the server to judge. */
export function checkIfTokenExpired(token: string): boolean {
  const { exp } = momentsOf(token);
  return typeof exp === 'number' && nowMs() - aheadMs >= exp * 1000;
}

export const isUsable = (token: string | null): token is string => Boolean(token) && !checkIfTokenExpired(token ?? '');
