import { randomUUID } from 'node:crypto';

import { type Context } from 'hono';

import { type ServerContext } from '../context';
import { Refusal } from '../http/refusal';
import { accountById } from './accountStore';
import { type Account, type Session } from './accountTypes';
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

/** Starts a session. With an id and a moment, a repeated start gives the same tokens. */
export function signIn(context: ServerContext, account: Account, options?: { id: string; at: Date }): TokenPair {
  const now = context.now();
  const session = { id: options?.id ?? randomUUID(), expires: expiry(options?.at ?? now) };
  account.sessions = [...account.sessions.filter(({ id, expires }) => id !== session.id && expires * 1000 > now.getTime()), session];
  context.save();
  return pairFor(context, account, session, options);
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
  return account && session ? { account, session } : null;
}

/** The account and session of the request's "Access-Token"; ends the request with 401 without one. */
export function signedIn(context: ServerContext, c: Context): { account: Account; session: Session } {
  const found = findSession(context, 'access', c.req.header('Access-Token'));
  if (!found) {
    throw new Refusal(401, { detail: 'Not signed in.' });
  }
  return found;
}

/** A new pair for the same session. The old tokens stay good until they expire or are signed out. */
export function renew(context: ServerContext, refreshToken: string | undefined): TokenPair | null {
  const found = findSession(context, 'refresh', refreshToken);
  if (!found) {
    return null;
  }
  found.session.expires = expiry(context.now());
  context.save();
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
