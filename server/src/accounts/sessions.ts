import { randomUUID } from 'node:crypto';

import { type Context } from 'hono';

import { type ServerContext } from '../context';
import { Refusal } from '../http/refusal';
import { accountById } from './accountStore';
import { type Account, type Session } from './accountTypes';
import { hashRecoveryCode } from './secrets/recoveryCodes';
import { claimsOf, issueToken, readToken, revokeToken, SECONDS } from './tokens';

export interface TokenPair {
  accessToken: string;
  refreshToken: string;
}

const expiry = (at: Date): number => Math.floor(at.getTime() / 1000) + SECONDS.refresh;

function pairFor(context: ServerContext, account: Account, session: Session, options?: { id: string; at: Date }): TokenPair {
  const claims = { account: account.id, session: session.id };
  return {
    accessToken: issueToken(context, 'access', claims, options && { ...options, id: `${options.id}-access` }),
    refreshToken: issueToken(context, 'refresh', claims, options && { ...options, id: `${options.id}-refresh` }),
  };
}

/**
 * Starts a session. With an id and a moment, a repeated start gives the same tokens.
 *
 * Answers get lost. What a session was opened with is used up only when its first request shows that the tokens have arrived:
 * until then the same step can be repeated, and gives the same success. A recovery code lasts longer: until `enterApp`.
 */
export function signIn(context: ServerContext, account: Account, options?: { id: string; at: Date }): TokenPair {
  const now = context.now();
  const session: Session = { id: options?.id ?? randomUUID(), expires: expiry(options?.at ?? now), isUnseen: true, isOutside: true };
  account.sessions = [...account.sessions.filter(({ id, expires }) => id !== session.id && expires * 1000 > now.getTime()), session];
  return pairFor(context, account, session, options);
}

/**
 * The same with a recovery code. An earlier session that it opened is given up: a code holds one at a time.
 * `nextCode`: where the answer with the tokens holds the next one already.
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

/** The account of a session, as long as that lasts. */
export function accountIn(context: ServerContext, claims: { account: string; session: string }): Account | undefined {
  const account = accountById(context, claims.account);
  return account?.sessions.some(({ id }) => id === claims.session) ? account : undefined;
}

/** The session for which this token was given; null when either is over. */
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

/** The account and session of the request's "Access-Token"; ends the request with 401 without one. */
export function signedIn(context: ServerContext, c: Context): { account: Account; session: Session } {
  const found = findSession(context, 'access', c.req.header('Access-Token'));
  if (!found) {
    throw new Refusal(401, { detail: 'Not signed in.' });
  }
  return found;
}

/**
 * The same for the journal. The app asks for it only when the page with the new recovery code lies behind the user, so the used code
 * ends here. Not before this device has got the next one: the account would be left without any.
 */
export function enterApp(context: ServerContext, c: Context): Account {
  const { account, session } = signedIn(context, c);
  delete session.isOutside;
  if (account.device && account.usedCode?.nextOnDevice === account.device.id) {
    delete account.usedCode;
  }
  return account;
}

/** A new pair for the same session. The old tokens stay good until they expire or are signed out. */
export function renew(context: ServerContext, refreshToken: string | undefined): TokenPair | null {
  const found = findSession(context, 'refresh', refreshToken);
  if (!found) {
    return null;
  }
  found.session.expires = expiry(context.now());
  return pairFor(context, found.account, found.session);
}

/**
 * An app that has renewed its session names the old refresh token, which ends alone. One that signs out also names the access
 * token: then the session ends, and with it all tokens that it ever got.
 */
export function signOut(context: ServerContext, token: string): void {
  revokeToken(context, token);
  const claims = claimsOf(context, 'access', token);
  const account = claims && accountById(context, claims.account);
  if (account) {
    account.sessions = account.sessions.filter(({ id }) => id !== claims.session);
  }
}

/** Signs the account out everywhere, or everywhere but here. */
export function endSessions(account: Account, except?: Session): void {
  account.sessions = except ? [except] : [];
}
