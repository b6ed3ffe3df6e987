import { randomBytes, randomUUID } from 'node:crypto';

import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { bodyOf, textIn } from '../http/body';
import { refuse } from '../http/refusal';
import { accountByEmail, accountById, linkDevice, normalEmail } from './accountStore';
import { type Account } from './accountTypes';
import { countAttempt, forgetAttempts } from './attempts';
import { isDeviceKey } from './deviceKeys';
import { newCode, type OneTimeCode, tryCode } from './oneTimeCode';
import { hashPassword, isStrongPassword } from './passwords';
import { hashRecoveryCode, isRecoveryCode, recoveryCodeFrom } from './recoveryCodes';
import { endSessions, isUnseen, signInWithCode } from './sessions';
import { mailFor, textsFor } from './texts';
import { issueToken, readToken } from './tokens';

interface Reset {
  account: string;
  sent: OneTimeCode;
  /** The session that it has opened. Once that one is seen, the reset is over. */
  session?: string;
}

const resetsIn = (context: ServerContext) => context.state<Record<string, Reset>>('passwordResets', () => ({}));

export function forgetResets(context: ServerContext, { id }: Account): void {
  const all = resetsIn(context);
  for (const [reset] of Object.entries(all).filter(([, { account }]) => account === id)) {
    delete all[reset];
  }
}

export function passwordResetRoutes(context: ServerContext): Hono {
  const app = new Hono();
  const all = () => resetsIn(context);

  const isOver = ({ account: id, session }: Reset): boolean => {
    const account = accountById(context, id);
    return !account || (session !== undefined && !isUnseen(account, session));
  };

  /** An unknown address gets the same answer, so that nobody learns who has an account. */
  app.post('/v4/auth/reset/start/', async (c) => {
    const email = normalEmail(textIn(await bodyOf(c), 'email'));
    if (!countAttempt(context, 'message', email)) {
      refuse(textsFor(c).messagesTooOften);
    }
    const account = accountByEmail(context, email);
    const id = randomUUID();
    const resets = all();
    const now = context.now();
    for (const [old, { sent, account: owner }] of Object.entries(resets)) {
      // A newer code replaces the earlier one.
      if (owner === account?.id || now.getTime() - sent.expires > 3600_000) {
        delete resets[old];
      }
    }
    if (account) {
      const code = context.code('reset');
      resets[id] = { account: account.id, sent: newCode(code, now) };
      context.send({ to: account.metadata.email, account: account.id, ...mailFor(c, 'reset'), code });
    }
    return c.json({ tx_id: id });
  });

  app.post('/v4/auth/reset/verify/', async (c) => {
    const body = await bodyOf(c);
    const id = textIn(body, 'tx_id');
    const texts = textsFor(c);
    const reset = (Object.hasOwn(all(), id) && all()[id]) || refuse(texts.codeWrong);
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
    const reset = claims && all()[claims.reset];
    const account = reset && accountById(context, reset.account);
    if (!account || isOver(reset)) {
      return refuse(texts.codeExpired);
    }
    const passwordHash = await hashPassword(password);
    // From here on nothing waits, so a code that another request has used up is seen to be so.
    const usedCode = textIn(body, 'recovery_code');
    if (!isRecoveryCode(usedCode, account)) {
      refuse(texts.recoveryCodeWrong);
    }
    account.passwordHash = passwordHash;
    forgetAttempts(context, 'password', account.id);
    endSessions(account);
    const device = linkDevice(context, account, key);
    const { accessToken, refreshToken } = signInWithCode(context, account, usedCode);
    reset.session = account.usedCode?.session;
    const recoveryCode = recoveryCodeFrom(randomBytes(12));
    account.recoveryCodeHash = hashRecoveryCode(recoveryCode);
    return c.json({ access_token: accessToken, refresh_token: refreshToken, device, new_recovery_code: recoveryCode });
  });

  return app;
}
