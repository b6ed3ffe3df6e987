import { randomUUID } from 'node:crypto';

import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf, textIn } from '../../http/body';
import { Refusal } from '../../http/refusal';
import { countAttempt, isExhausted, tryPassword } from '../secrets/attempts';
import { newCode, type OneTimeCode, tryCode } from '../secrets/oneTimeCode';
import { hashPassword, isStrongPassword } from '../secrets/passwords';
import { endSessions, requireSession } from '../sessions';
import { mailFor, textsFor } from './texts';

interface PasswordChange {
  id: string;
  passwordHash: string;
  sent: OneTimeCode;
}

export function passwordChangeRoutes(context: ServerContext): Hono {
  const app = new Hono();

  app.post('/v4/auth/password/change/start/', async (c) => {
    const account = context.account(c);
    const body = await bodyOf(c);
    const texts = textsFor(c);
    const password = textIn(body, 'new_password');
    if (!account.metadata.email) {
      throw new Refusal(400, { new_password: [texts.emailMissing] });
    }
    // Users who signed up with their health ID have no password yet.
    const isFirst = account.passwordHash === '';
    if (!isFirst && !(await tryPassword(context, account.id, textIn(body, 'current_password'), account.passwordHash))) {
      const isLocked = isExhausted(context, 'password', account.id);
      throw new Refusal(400, { current_password: [isLocked ? texts.passwordTooOften : texts.currentPasswordWrong] });
    }
    if (!isStrongPassword(password)) {
      throw new Refusal(400, { new_password: [texts.passwordWeak] });
    }
    if (!countAttempt(context, 'message', account.id)) {
      throw new Refusal(403, { new_password: [texts.messagesTooOften] });
    }
    const code = context.code('password');
    const change = { id: randomUUID(), passwordHash: await hashPassword(password), sent: newCode(code, context.now()) };
    Object.assign(
      context.personal<Partial<PasswordChange>>(account, 'passwordChange', () => ({})),
      change,
    );
    context.send({ to: account.metadata.email, account: account.id, ...mailFor(c, 'password'), code });
    return c.json({ tx_id: change.id, expires_at: new Date(change.sent.expires).toISOString() });
  });

  app.post('/v4/auth/password/change/verify/', async (c) => {
    const { account, session } = requireSession(context, c);
    const body = await bodyOf(c);
    const texts = textsFor(c);
    const change = context.personal<Partial<PasswordChange>>(account, 'passwordChange', () => ({}));
    if (!change.sent || change.id !== textIn(body, 'tx_id')) {
      throw new Refusal(400, { error: texts.codeExpired });
    }
    const outcome = tryCode(change.sent, textIn(body, 'pin'), context.now());
    // When the PIN comes again, the first response got lost: the password has already changed, and this is a success, too.
    if (outcome === 'right' && change.passwordHash) {
      account.passwordHash = change.passwordHash;
      account.metadata.hasPassword = true;
      endSessions(account, session);
      delete change.passwordHash;
    }
    return outcome === 'right' ? c.json({}) : c.json({ error: texts[outcome] }, 400);
  });

  return app;
}
