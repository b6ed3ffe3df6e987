import { createHmac, randomBytes, randomUUID, timingSafeEqual } from 'node:crypto';

import { type ServerContext } from '../context';

/** The app's request to sign a user in at an insurer, with the page to which the user then returns. */
interface InsurerRequest {
  client: string;
  state: string;
  returnTo: string;
  challenge: string;
  insurer: string;
}

/** The content of each kind of token. */
interface Claims {
  access: { account: string; session: string };
  refresh: { account: string; session: string };
  /** Opens the support chat, which is a separate service. */
  chat: { account: string; session: string };
  /** A sign-up in progress; `confirmed` is true once the user has entered the code from the email. */
  registration: { registration: string; confirmed: boolean };
  /** A device was asked to sign the challenge. */
  challenge: { device: number; challenge: string };
  /** The device has shown that it holds its key. */
  possession: { device: number };
  /** A device that has shown its key was asked to sign this challenge with its biometric key, too. */
  biometric: { device: number; challenge: string };
  /** The password was right, but the account belongs to another device. */
  recovery: { account: string };
  /** The PIN of a password reset was right. */
  reset: { reset: string };
  /** The link in the mail that confirms a new address. */
  email: { account: string; email: string };
  insurerRequest: InsurerRequest;
  /** `insured` is the number of the insured person; empty when they refused. */
  insurerAnswer: InsurerRequest & { insured: string };
  insurerCode: InsurerRequest & { insured: string };
  /** The ID token: the number of an insured person, confirmed by their insurer. */
  identity: { insured: string; client: string };
}
type Kind = keyof Claims;

export const TOKEN_SECONDS: Record<Kind, number> = {
  access: 3600,
  refresh: 30 * 86400,
  chat: 3600,
  registration: 4 * 3600, // longer than the code in the email is valid
  challenge: 300,
  possession: 300,
  biometric: 300,
  recovery: 900,
  reset: 3600, // the user may have to look for their recovery code
  email: 86400,
  insurerRequest: 900,
  insurerAnswer: 900,
  insurerCode: 60,
  identity: 300,
};

const secretOf = (context: ServerContext): string => context.state('tokens', () => ({ secret: randomBytes(32).toString('base64') })).secret;
/** Revoked tokens. Their keys begin with the second in which the token expires, so that `revokeToken` finds the expired ones. */
const revokedIn = (context: ServerContext) => context.records<object>(null, 'revokedTokens');
const revocationOf = ({ exp, jti }: Pick<Known, 'exp' | 'jti'>): string => `${exp} ${jti}`;

const encode = (value: object): string => Buffer.from(JSON.stringify(value)).toString('base64url');
const seconds = (date: Date): number => Math.floor(date.getTime() / 1000);
const HEADER = encode({ alg: 'HS256', typ: 'JWT' });

/** Derived from the server's secret: the same `purpose` always gives the same bytes, so a repeated step needs no stored value. */
export const secretBytes = (context: ServerContext, purpose: string): Buffer =>
  createHmac('sha256', secretOf(context)).update(purpose).digest();

/** A signed JSON Web Token. The same claims, `id` and `at` give the same token. */
export function issueToken<K extends Kind>(
  context: ServerContext,
  kind: K,
  claims: Claims[K],
  { id = randomUUID() as string, at = context.now() } = {},
): string {
  const content = `${HEADER}.${encode({ ...claims, kind, jti: id, iat: seconds(at), exp: seconds(at) + TOKEN_SECONDS[kind] })}`;
  return `${content}.${secretBytes(context, content).toString('base64url')}`;
}

interface Known {
  kind: Kind;
  jti: string;
  exp: number;
}

/** The claims of a token, even when it has expired or was revoked; null when this server didn't sign it. */
function decode(context: ServerContext, token: string): Known | null {
  const [header, payload = '', signature = ''] = token.split('.');
  const wanted = secretBytes(context, `${header}.${payload}`);
  const given = Buffer.from(signature, 'base64url');
  return given.length === wanted.length && timingSafeEqual(given, wanted)
    ? (JSON.parse(Buffer.from(payload, 'base64url').toString()) as Known)
    : null;
}

/** The claims of a token of this kind, even when it has expired or was revoked; null when this server didn't issue it. */
export function claimsOf<K extends Kind>(context: ServerContext, kind: K, token: string): (Known & Claims[K]) | null {
  const claims = decode(context, token);
  return claims?.kind === kind ? (claims as Known & Claims[K]) : null;
}

/** The claims of a valid token of this kind; null when it is forged, expired or revoked. */
export function readToken<K extends Kind>(context: ServerContext, kind: K, token: string | undefined): Claims[K] | null {
  const claims = token ? claimsOf(context, kind, token) : null;
  return claims && claims.exp > seconds(context.now()) && !revokedIn(context).get(revocationOf(claims)) ? claims : null;
}

/** Revokes a token of any kind, even an expired one. Needs no session: holding the token is enough. */
export function revokeToken(context: ServerContext, token: string): void {
  const revoked = revokedIn(context);
  revoked.keys(String(seconds(context.now()))).forEach((expired) => revoked.delete(expired));
  const claims = decode(context, token);
  if (claims) {
    revoked.put(revocationOf(claims), {});
  }
}
