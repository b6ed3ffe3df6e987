import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf, textIn } from '../../http/body';
import { page } from '../../http/page';
import { Refusal } from '../../http/refusal';
import { accountByEmail, accountById, isEmail, normalizeEmail } from '../accountStore';
import { countAttempt } from '../secrets/attempts';
import { mailFor, textsFor } from './texts';
import { issueToken, readToken } from '../tokens';

export function emailChangeRoutes(context: ServerContext): Hono {
  const app = new Hono();

  /** The old address stays valid until the user opens the link that is sent to the new one. */
  app.patch('/v2/auth/email/', async (c) => {
    const { id, metadata } = context.account(c);
    const email = normalizeEmail(textIn(await bodyOf(c), 'email'));
    if (!isEmail(email)) {
      throw new Refusal(400, { email: [textsFor(c).emailInvalid] });
    }
    if (email === normalizeEmail(metadata.email)) {
      // The user keeps the current address. This also invalidates the link that was sent to the other one.
      Object.assign(metadata, { unverifiedEmail: '', previouslyConfirmedEmail: '' });
      return c.json({ email: metadata.email, unverifiedEmail: '' });
    }
    metadata.unverifiedEmail = email;
    metadata.previouslyConfirmedEmail = metadata.email;
    // The new address is stored despite this refusal: the app tells the user that only the email could not be sent.
    if (!countAttempt(context, 'message', id)) {
      throw new Refusal(403, { email: [textsFor(c).messagesTooOften] });
    }
    if (!accountByEmail(context, email)) {
      const token = issueToken(context, 'email', { account: id, email });
      context.send({ to: email, account: id, ...mailFor(c, 'email'), link: `/api/v2/auth/email/confirm/?token=${token}` });
    }
    return c.json({ email: metadata.email, unverifiedEmail: email });
  });

  app.get('/v2/auth/email/confirm/', (c) => {
    const claims = readToken(context, 'email', c.req.query('token'));
    const account = claims && accountById(context, claims.account);
    if (!account) {
      return c.html(page(c, textsFor(c).emailLinkOver), 400);
    }
    const { metadata } = account;
    // Opening the link again succeeds, too: some mail programs open it before the user does.
    if (metadata.email !== claims.email) {
      if (metadata.unverifiedEmail !== claims.email || accountByEmail(context, claims.email)) {
        return c.html(page(c, textsFor(c).emailLinkOver), 400);
      }
      account.formerEmail = metadata.email;
      Object.assign(metadata, { email: claims.email, unverifiedEmail: '', previouslyConfirmedEmail: '' });
    }
    return c.html(page(c, textsFor(c).emailConfirmed));
  });

  return app;
}
