/*
 * Sets an account's phone number in two steps. The PATCH route stores the wanted number with a new
 * code and sends the code to it; the confirm route copies the number into the account's metadata
 * once that code is entered. Both work on the same PhoneCheck of the account, which starts out
 * empty.
 */
import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf, textIn } from '../../http/body';
import { Refusal } from '../../http/refusal';
import { type Account } from '../accountTypes';
import { countAttempt } from '../secrets/attempts';
import { newCode, type OneTimeCode, tryCode } from '../secrets/oneTimeCode';
import { mailFor, textsFor } from './texts';

interface PhoneCheck {
  phoneNumber?: string;
  sent?: OneTimeCode;
}

const phoneCheckOf = (context: ServerContext, account: Account) => context.personal<PhoneCheck>(account, 'phoneNumber', () => ({}));

export function phoneNumberRoutes(context: ServerContext): Hono {
  const app = new Hono();

  app.patch('/v4/auth/phone-number/', async (c) => {
    const account = context.account(c);
    const phoneNumber = textIn(await bodyOf(c), 'phoneNumber').trim();
    const texts = textsFor(c);
    // A plus sign and 7 to 15 digits, the first not zero: "+4915112345678" passes, "015112345678"
    // and numbers with inner blanks don't.
    if (!/^\+[1-9]\d{6,14}$/.test(phoneNumber)) {
      throw new Refusal(400, { phoneNumber: [texts.phoneInvalid] });
    }
    // Comes after the format check, so a mistyped number doesn't use up one of the five messages.
    // Counted by account, so changing the number doesn't help.
    if (!countAttempt(context, 'message', account.id)) {
      // Not a 403: the app would conclude that a code has already been sent.
      throw new Refusal(429, { detail: texts.messagesTooOften, phoneNumber: [texts.messagesTooOften] });
    }
    const code = context.code('phone');
    const check = phoneCheckOf(context, account);
    // Number and code are replaced together, so a code sent to an earlier number can't confirm
    // this one.
    Object.assign(check, { phoneNumber, sent: newCode(code, context.now()) });
    context.send({ to: phoneNumber, account: account.id, ...mailFor(c, 'phone'), code });
    return c.json({ phoneNumber });
  });

  app.post('/v4/auth/phone-number/confirm/', async (c) => {
    const account = context.account(c);
    const check = phoneCheckOf(context, account);
    const code = textIn(await bodyOf(c), 'code');
    const texts = textsFor(c);
    // Without an earlier PATCH there is nothing to compare, which counts as an expired code.
    const outcome = check.sent && check.phoneNumber ? tryCode(check.sent, code, context.now()) : 'codeExpired';
    if (outcome === 'noAttemptsLeft') {
      return c.json({ detail: texts.noAttemptsLeft }, 403);
    }
    if (outcome !== 'right' || !check.phoneNumber) {
      return c.json({ code: [outcome === 'codeWrong' ? texts.codeWrong : texts.codeExpired] }, 400);
    }
    account.metadata.phoneNumber = check.phoneNumber;
    return c.json({ phoneNumber: check.phoneNumber });
  });

  return app;
}
