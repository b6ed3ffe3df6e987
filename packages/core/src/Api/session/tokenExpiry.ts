import { nowMs } from '@kelvo/platform/clock';
import { jwtClaims } from '@kelvo/platform/cryptography';

/** A token that doesn't say when it ends, or can't be read, is left to the server to judge. */
export function checkIfTokenExpired(token: string): boolean {
  try {
    const { exp } = jwtClaims(token);
    return typeof exp === 'number' && nowMs() >= exp * 1000;
  } catch {
    return false;
  }
}

export const isUsable = (token: string | null): token is string => Boolean(token) && !checkIfTokenExpired(token ?? '');
