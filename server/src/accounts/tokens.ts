import { createHmac, randomBytes, randomUUID, timingSafeEqual } from 'node:crypto';

import { type ServerContext } from '../context';

/** Who signs in at which insurer, and where he comes back to. */
interface InsurerRequest {
  client: string;
  state: string;
  returnTo: string;
  challenge: string;
  insurer: string;
}

/** What a token says, by its kind. */
interface Claims {
  access: { account: string; session: string };
  refresh: { account: string; session: string };
  /** Opens the support chat, which lies with a service of its own. */
  chat: { account: string; session: string };
  /** A sign-up on its way; `confirmed` once the code from the mail was typed. */
  registration: { registration: string; confirmed: boolean };
  /** A device was asked to sign the challenge. */
  challenge: { device: number; challenge: string };
  /** The device has shown that it holds its key. */
  possession: { device: number };
  /** The same device was asked to sign with its biometric key. */
  biometric: { device: number; challenge: string };
  /** The password was right, but the account belongs to another device. */
  recovery: { account: string };
  /** The PIN of a password reset was right. */
  reset: { reset: string };
  /** The link in the mail that confirms a new address. */
  email: { account: string; email: string };
  insurerRequest: InsurerRequest;
  /** With an empty number when the insured person refused. */
  insurerAnswer: InsurerRequest & { insured: string };
  insurerCode: InsurerRequest & { insured: string };
  /** The ID token: the number of an insured person, as his insurer confirms it. */
  identity: { insured: string; client: string };
}
type Kind = keyof Claims;

export const SECONDS: Record<Kind, number> = {
  access: 3600,
  refresh: 30 * 86400,
  chat: 3600,
  registration: 4 * 3600, // longer than the code in the mail
  challenge: 300,
  possession: 300,
  biometric: 300,
  recovery: 900,
  reset: 3600, // he has to find his recovery code
  email: 86400,
  insurerRequest: 900,
  insurerAnswer: 900,
  insurerCode: 60,
  identity: 300,
};

const secretOf = (context: ServerContext): string => context.state('tokens', () => ({ secret: randomBytes(32).toString('base64') })).secret;
/** Tokens that were signed out, by the second in which they expire anyway. */
const revokedIn = (context: ServerContext) => context.records<object>(null, 'revokedTokens');
const revocationOf = ({ exp, jti }: Pick<Known, 'exp' | 'jti'>): string => `${exp} ${jti}`;

const encode = (value: object): string => Buffer.from(JSON.stringify(value)).toString('base64url');
const seconds = (date: Date): number => Math.floor(date.getTime() / 1000);
const HEADER = encode({ alg: 'HS256', typ: 'JWT' });

/** For values that must come out the same when a step is repeated, without storing them. */
export const secretBytes = (context: ServerContext, purpose: string): Buffer =>
  createHmac('sha256', secretOf(context)).update(purpose).digest();

/** A signed JSON Web Token. The same `id` and moment give the same token. */
export function issueToken<K extends Kind>(
  context: ServerContext,
  kind: K,
  claims: Claims[K],
  { id = randomUUID() as string, at = context.now() } = {},
): string {
  const content = `${HEADER}.${encode({ ...claims, kind, jti: id, iat: seconds(at), exp: seconds(at) + SECONDS[kind] })}`;
  return `${content}.${secretBytes(context, content).toString('base64url')}`;
}

interface Known {
  kind: Kind;
  jti: string;
  exp: number;
}

/** The claims of a token that this server signed, whatever has become of it since. */
function decode(context: ServerContext, token: string): Known | null {
  const [header, payload = '', signature = ''] = token.split('.');
  const wanted = secretBytes(context, `${header}.${payload}`);
  const given = Buffer.from(signature, 'base64url');
  return given.length === wanted.length && timingSafeEqual(given, wanted)
    ? (JSON.parse(Buffer.from(payload, 'base64url').toString()) as Known)
    : null;
}

/** The claims of a token of this kind, also when it has expired or was signed out. */
export function claimsOf<K extends Kind>(context: ServerContext, kind: K, token: string): (Known & Claims[K]) | null {
  const claims = decode(context, token);
  return claims?.kind === kind ? (claims as Known & Claims[K]) : null;
}

/** The claims of a good token of this kind; null when it is false, expired or signed out. */
export function readToken<K extends Kind>(context: ServerContext, kind: K, token: string | undefined): Claims[K] | null {
  const claims = token ? claimsOf(context, kind, token) : null;
  return claims && claims.exp > seconds(context.now()) && !revokedIn(context).get(revocationOf(claims)) ? claims : null;
}

/** Whoever holds a token may end it, also one that has expired. */
export function revokeToken(context: ServerContext, token: string): void {
  const revoked = revokedIn(context);
  revoked.keys(String(seconds(context.now()))).forEach((expired) => revoked.delete(expired));
  const claims = decode(context, token);
  if (claims) {
    revoked.put(revocationOf(claims), {});
  }
}
