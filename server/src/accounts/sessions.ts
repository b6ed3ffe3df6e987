import { randomUUID } from 'node:crypto';

import { type Context } from 'hono';

import { type ServerContext } from '../context';
import { Refusal } from '../http/refusal';
import { accountById } from './accountStore';
import { type Account, type Session } from './accountTypes';
import { hashRecoveryCode } from './secrets/recoveryCodes';
import { claimsOf, issueToken, readToken, revokeToken, TOKEN_SECONDS } from './tokens';

export interface TokenPair {
  accessToken: string;
  refreshToken: string;
}

const expiry = (at: Date): number => Math.floor(at.getTime() / 1000) + TOKEN_SECONDS.refresh;

function pairFor(context: ServerContext, account: Account, session: Session, options?: { id: string; at: Date }): TokenPair {
  const claims = { account: account.id, session: session.id };
  return {
    accessToken: issueToken(context, 'access', claims, options && { ...options, id: `${options.id}-access` }),
    refreshToken: issueToken(context, 'refresh', claims, options && { ...options, id: `${options.id}-refresh` }),
  };
}

/**
 * Starts a session. Another call with the same `options` returns the same tokens.
 *
 * The response with the tokens can get lost. The end of a sign-up or password reset can therefore be repeated, until the session's
 * first request shows that the tokens have arrived. A recovery code stays valid longer, until `enterApp`.
 */
export function signIn(context: ServerContext, account: Account, options?: { id: string; at: Date }): TokenPair {
  const now = context.now();
  const session: Session = { id: options?.id ?? randomUUID(), expires: expiry(options?.at ?? now), isUnseen: true, isOutside: true };
  account.sessions = [...account.sessions.filter(({ id, expires }) => id !== session.id && expires * 1000 > now.getTime()), session];
  return pairFor(context, account, session, options);
}

/**
 * Like `signIn`, but with a recovery code. Ends the session in `account.usedCode`, so that a code never has two sessions.
 * `nextCode` is the next recovery code, when the response contains it together with the tokens.
 */
export function signInWithCode(context: ServerContext, account: Account, code: string, nextCode?: string): TokenPair {
  const hash = hashRecoveryCode(code);
  account.sessions = account.sessions.filter(({ id }) => id !== account.usedCode?.session);
  const id = randomUUID();
  account.usedCode = { hash, session: id, bringsNext: Boolean(nextCode) };
  if (nextCode) {
    account.recoveryCodeHash = hashRecoveryCode(nextCode);
  } else if (account.recoveryCodeHash === hash) {
    account.recoveryCodeHash = null;
  }
  return signIn(context, account, { id, at: context.now() });
}

export const isUnseen = (account: Account, id: string): boolean =>
  account.sessions.some((session) => session.id === id && session.isUnseen === true);

function see(account: Account, session: Session): void {
  if (session.isUnseen) {
    delete session.isUnseen;
    if (account.usedCode?.session === session.id && account.usedCode.bringsNext) {
      account.usedCode.nextOnDevice = account.device?.id;
    }
  }
}

/** The account of the session; `undefined` once the session has ended. */
export function accountIn(context: ServerContext, claims: { account: string; session: string }): Account | undefined {
  const account = accountById(context, claims.account);
  return account?.sessions.some(({ id }) => id === claims.session) ? account : undefined;
}

/** The session that the token belongs to; null when the token is invalid or the session has ended. Marks the session as seen. */
export function findSession(
  context: ServerContext,
  kind: 'access' | 'refresh' | 'chat',
  token: string | undefined,
): { account: Account; session: Session } | null {
  const claims = readToken(context, kind, token);
  const account = claims && accountById(context, claims.account);
  const session = account?.sessions.find(({ id }) => id === claims?.session);
  if (!account || !session) {
    return null;
  }
  see(account, session);
  return { account, session };
}

/** The account and session of the request's "Access-Token". Throws a 401 refusal when the token is missing or invalid. */
export function requireSession(context: ServerContext, c: Context): { account: Account; session: Session } {
  const found = findSession(context, 'access', c.req.header('Access-Token'));
  if (!found) {
    throw new Refusal(401, { detail: 'Not signed in.' });
  }
  return found;
}

/**
 * Like `requireSession`, for requests to the journal. The app sends them only after the user has left the page with the new recovery code,
 * so the used code becomes invalid here. It stays valid if this device never received the next code: the account would have none.
 */
export function enterApp(context: ServerContext, c: Context): Account {
  const { account, session } = requireSession(context, c);
  delete session.isOutside;
  if (account.device && account.usedCode?.nextOnDevice === account.device.id) {
    delete account.usedCode;
  }
  return account;
}

/** A new token pair for the same session; null if `refreshToken` is invalid. Old tokens stay valid until they expire or are revoked. */
export function renew(context: ServerContext, refreshToken: string | undefined): TokenPair | null {
  const found = findSession(context, 'refresh', refreshToken);
  if (!found) {
    return null;
  }
  found.session.expires = expiry(context.now());
  return pairFor(context, found.account, found.session);
}

/**
 * Revokes the token. An access token also ends its session, and with it all tokens that were ever issued for it. After a renewal,
 * the app sends only the old refresh token, so the session goes on. To sign out, it sends the access token as well.
 */
export function signOut(context: ServerContext, token: string): void {
  revokeToken(context, token);
  const claims = claimsOf(context, 'access', token);
  const account = claims && accountById(context, claims.account);
  if (account) {
    account.sessions = account.sessions.filter(({ id }) => id !== claims.session);
  }
}

/** Ends all sessions of the account, or all but `except`. */
export function endSessions(account: Account, except?: Session): void {
  account.sessions = except ? [except] : [];
}
