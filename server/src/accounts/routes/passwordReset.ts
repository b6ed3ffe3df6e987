import { randomBytes, randomUUID } from 'node:crypto';

import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf, textIn } from '../../http/body';
import { refuse } from '../../http/refusal';
import { accountByEmail, accountById, linkDevice, normalizeEmail } from '../accountStore';
import { type Account } from '../accountTypes';
import { countAttempt, forgetAttempts } from '../secrets/attempts';
import { pendingCollection } from '../pendingCollection';
import { isDeviceKey } from '../secrets/deviceKeys';
import { newCode, type OneTimeCode, tryCode } from '../secrets/oneTimeCode';
import { hashPassword, isStrongPassword } from '../secrets/passwords';
import { isRecoveryCode, recoveryCodeFrom } from '../secrets/recoveryCodes';
import { endSessions, isUnseen, signInWithCode } from '../sessions';
import { mailFor, textsFor } from './texts';
import { issueToken, readToken, secretBytes, TOKEN_SECONDS } from '../tokens';

interface Reset {
  id: string;
  /** The account's id. For an address without an account, a hash of the address. */
  account: string;
  sent: OneTimeCode;
  /** When the code was first sent. Missing in resets from an older server. */
  since?: number;
  /** The id of the session that this reset opened. After the session's first request, the reset can't be repeated. */
  session?: string;
}

const REPEATED_MS = 24 * 3600_000;

const resetsIn = (context: ServerContext) => pendingCollection<Reset>(context, 'passwordReset');

export function forgetResets(context: ServerContext, { id }: Account): void {
  const resets = resetsIn(context);
  resets.all(({ account }) => account === id).forEach(resets.delete);
}

export function passwordResetRoutes(context: ServerContext): Hono {
  const app = new Hono();

  const isOver = ({ account: id, session }: Reset): boolean => {
    const account = accountById(context, id);
    return session !== undefined && !(account && isUnseen(account, session));
  };

  /** The responses must not reveal who uses a health app: an unknown address gets the same ones, here and for each PIN that is tried. */
  app.post('/v4/auth/reset/start/', async (c) => {
    const email = normalizeEmail(textIn(await bodyOf(c), 'email'));
    if (!countAttempt(context, 'message', email)) {
      refuse(textsFor(c).messagesTooOften);
    }
    const account = accountByEmail(context, email);
    const owner = account?.id ?? secretBytes(context, `no account ${email}`).toString('base64url');
    const resets = resetsIn(context);
    const now = context.now();
    resets.all(({ sent }) => now.getTime() - sent.expires > TOKEN_SECONDS.reset * 1000).forEach(resets.delete);
    // Earlier resets stay valid, and new ones have the same code, for a day at most. Otherwise, anybody who knows the address could make the
    // user's code wrong. `since` may be in the future if the server's clock was wrong.
    const isRecent = ({ since = 0 }: Reset) => Math.abs(now.getTime() - since) < REPEATED_MS;
    const earlier = resets.find((reset) => reset.account === owner && !reset.session && isRecent(reset));
    const code = earlier?.sent.code ?? (account ? context.code('reset') : randomUUID());
    const reset = { id: randomUUID(), account: owner, sent: newCode(code, now), since: earlier?.since ?? now.getTime() };
    resets.add(reset);
    if (account) {
      context.send({ to: account.metadata.email, account: account.id, ...mailFor(c, 'reset'), code });
    }
    return c.json({ tx_id: reset.id });
  });

  app.post('/v4/auth/reset/verify/', async (c) => {
    const body = await bodyOf(c);
    const id = textIn(body, 'tx_id');
    const texts = textsFor(c);
    const reset = resetsIn(context).get(id) ?? refuse(texts.codeWrong);
    if (isOver(reset)) {
      refuse(texts.codeExpired);
    }
    const outcome = tryCode(reset.sent, textIn(body, 'pin'), context.now());
    if (outcome !== 'right') {
      refuse(texts[outcome]);
    }
    return c.json({ rst_token: issueToken(context, 'reset', { reset: id }) });
  });

  app.post('/v4/auth/reset/complete/', async (c) => {
    const body = await bodyOf(c);
    const texts = textsFor(c);
    const password = textIn(body, 'new_password');
    const key = textIn(body, 'key');
    if (!isStrongPassword(password)) {
      refuse(texts.passwordWeak);
    }
    if (!isDeviceKey(key)) {
      refuse(texts.deviceKeyInvalid);
    }
    const claims = readToken(context, 'reset', c.req.header('Authorization')?.replace(/^Bearer /, ''));
    const reset = claims && resetsIn(context).get(claims.reset);
    const account = reset && accountById(context, reset.account);
    if (!account || isOver(reset)) {
      return refuse(texts.resetOver);
    }
    const passwordHash = await hashPassword(password);
    // Checked after the last `await`: while the password was hashed, another request may have invalidated the recovery code.
    const usedCode = textIn(body, 'recovery_code');
    if (!isRecoveryCode(usedCode, account)) {
      refuse(texts.recoveryCodeWrong);
    }
    account.passwordHash = passwordHash;
    forgetAttempts(context, 'password', account.id);
    endSessions(account);
    const device = linkDevice(context, account, key);
    const recoveryCode = recoveryCodeFrom(randomBytes(12));
    const { accessToken, refreshToken } = signInWithCode(context, account, usedCode, recoveryCode);
    reset.session = account.usedCode?.session;
    const resets = resetsIn(context);
    resets.all((other) => other.account === account.id && other.id !== reset.id).forEach(resets.delete);
    return c.json({ access_token: accessToken, refresh_token: refreshToken, device, new_recovery_code: recoveryCode });
  });

  return app;
}
