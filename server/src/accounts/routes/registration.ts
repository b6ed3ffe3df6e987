import { randomUUID } from 'node:crypto';

import { type Context, Hono } from 'hono';

import { type ServerContext } from '../../context';
import { type Body, bodyOf, textIn } from '../../http/body';
import { Refusal } from '../../http/refusal';
import { claimMessages } from '../../inbox';
import { accountByEmail, accountById, createAccount, isEmail, linkDevice, normalizeEmail } from '../accountStore';
import { type Account, type Metadata } from '../accountTypes';
import { countAttempt } from '../secrets/attempts';
import { pendingCollection } from '../pendingCollection';
import { isDeviceKey } from '../secrets/deviceKeys';
import { writableFields } from './metadataFields';
import { newCode, type OneTimeCode, tryCode } from '../secrets/oneTimeCode';
import { hashPassword, isStrongPassword } from '../secrets/passwords';
import { hashRecoveryCode, recoveryCodeFrom } from '../secrets/recoveryCodes';
import { isUnseen, signIn } from '../sessions';
import { mailFor, textsFor } from './texts';
import { issueToken, readToken, secretBytes } from '../tokens';

type SignUpData = Partial<Metadata> & { email: string };

/** A sign-up whose account does not exist yet, or has just been made. */
interface Registration {
  id: string;
  started: number;
  metadata: SignUpData;
  passwordHash: string;
  sent: OneTimeCode;
  confirmed: boolean;
  finished?: { account: string; device: number; key: string; at: number };
}

const KEPT_MS = 24 * 3600_000;
/** The limit for the fields of a sign-up, as JSON. Anybody can start one, so it may store only little before the account exists. */
const MOST_CHARACTERS = 10_000;
/** The app and the email tell the user that the code is valid for three hours. */
const SIGN_UP_CODE = { minutes: 180, attempts: 4 };

function withFields(metadata: SignUpData, body: Body): SignUpData {
  const changed = { ...metadata, ...writableFields(body) };
  if (JSON.stringify(changed).length > MOST_CHARACTERS) {
    throw new Refusal(413, { detail: 'This is too much for a sign-up.' });
  }
  return changed;
}

const registrationsIn = (context: ServerContext) => pendingCollection<Registration>(context, 'registration');

/** Deletes the sign-ups that created this account or use its address: they contain its disease and a password hash. */
export function forgetRegistrations(context: ServerContext, account: Account): void {
  const registrations = registrationsIn(context);
  registrations
    .all(({ finished, metadata }) => finished?.account === account.id || metadata.email === account.metadata.email)
    .forEach(registrations.delete);
}

/** Deletes what old sign-ups hold, finished or not. */
export function clearRegistrations(context: ServerContext): void {
  const registrations = registrationsIn(context);
  registrations.all(({ started }) => context.now().getTime() - started > KEPT_MS).forEach(registrations.delete);
}

export function registrationRoutes(context: ServerContext): Hono {
  const app = new Hono();
  const tokenFor = ({ id, confirmed }: Registration) => issueToken(context, 'registration', { registration: id, confirmed });

  /** The sign-up that the "Registration-Token" names. */
  const registrationOf = (c: Context, status: 400 | 401 = 400) => {
    const claims = readToken(context, 'registration', c.req.header('Registration-Token'));
    const registration = claims && registrationsIn(context).get(claims.registration);
    if (!registration) {
      throw new Refusal(status, { detail: textsFor(c).registrationOver });
    }
    return registration;
  };

  app.post('/v4/auth/registration/start/', async (c) => {
    const body = await bodyOf(c);
    const texts = textsFor(c);
    const email = normalizeEmail(textIn(body, 'email'));
    const password = textIn(body, 'password');
    const errors = {
      ...(!textIn(body, 'nickname').trim() && { nickname: [texts.nicknameMissing] }),
      ...(!isEmail(email) && { email: [texts.emailInvalid] }),
      ...(!isStrongPassword(password) && { password: [texts.passwordWeak] }),
    };
    if (Object.keys(errors).length > 0) {
      throw new Refusal(400, errors);
    }
    if (!countAttempt(context, 'message', email)) {
      // The app shows the server's messages under some of the form's fields. `password` is the last of them.
      throw new Refusal(403, { password: [texts.messagesTooOften] });
    }
    const now = context.now();
    clearRegistrations(context);
    const registration: Registration = {
      id: randomUUID(),
      started: now.getTime(),
      metadata: withFields({ diseases: ['IBS'], email }, body),
      passwordHash: await hashPassword(password),
      sent: newCode(context.code('registration'), now, SIGN_UP_CODE),
      confirmed: false,
    };
    // The response must not reveal who uses a health app: it is the same for a taken address, and only the address's owner learns more.
    const owner = accountByEmail(context, email);
    if (owner) {
      registration.sent.code = randomUUID();
      context.send({ to: email, account: owner.id, ...mailFor(c, 'taken') });
    } else {
      context.send({ to: email, ...mailFor(c, 'registration'), code: registration.sent.code });
    }
    registrationsIn(context).add(registration);
    return c.json({ token: tokenFor(registration) });
  });

  app.post('/v4/auth/registration/confirm/', async (c) => {
    const registration = registrationOf(c, 401);
    const code = textIn(await bodyOf(c), 'code');
    const texts = textsFor(c);
    const outcome = tryCode(registration.sent, code, context.now());
    switch (outcome) {
      case 'right':
        registration.confirmed = true;
        return c.json({ token: tokenFor(registration) });
      case 'codeWrong':
        return c.json({ code: [texts.codeWrong] }, 400);
      case 'codeExpired':
        return c.json({ detail: texts.codeExpired }, 401);
      case 'noAttemptsLeft':
        return c.json({ detail: texts.noAttemptsLeft }, 403);
    }
  });

  app.post('/v4/auth/registration/finish/', async (c) => {
    const registration = registrationOf(c);
    const key = textIn(await bodyOf(c), 'key');
    const texts = textsFor(c);
    if (!registration.confirmed) {
      throw new Refusal(400, { detail: texts.registrationOver });
    }
    const isRepeated = Boolean(registration.finished);
    const recoveryCode = recoveryCodeFrom(secretBytes(context, `recovery code ${registration.id}`));
    if (!registration.finished) {
      if (!isDeviceKey(key)) {
        throw new Refusal(400, { key: [texts.deviceKeyInvalid] });
      }
      if (accountByEmail(context, registration.metadata.email)) {
        throw new Refusal(400, { detail: texts.registrationOver });
      }
      const { metadata, passwordHash } = registration;
      const account = createAccount(context, { metadata, passwordHash, recoveryCodeHash: hashRecoveryCode(recoveryCode) });
      claimMessages(context, account.id, [account.metadata.email]);
      const device = linkDevice(context, account, key);
      registration.finished = { account: account.id, device, key, at: context.now().getTime() };
    }
    // When the response got lost, the device repeats the request and gets the same response, until it has used the session.
    const { finished } = registration;
    const account = accountById(context, finished.account);
    const isOver = isRepeated && !(account && isUnseen(account, registration.id));
    if (!account || isOver || account.device?.id !== finished.device || finished.key !== key) {
      throw new Refusal(400, { detail: texts.registrationOver });
    }
    const tokens = signIn(context, account, { id: registration.id, at: new Date(finished.at) });
    return c.json({ ...tokens, device: finished.device, recoveryCode });
  });

  app.get('/v4/auth/registration/metadata/', (c) => c.json({ onboardingState: registrationOf(c).metadata.onboardingState ?? {} }));

  app.patch('/v4/auth/registration/metadata/', async (c) => {
    const registration = registrationOf(c);
    registration.metadata = withFields(registration.metadata, await bodyOf(c));
    return c.json({ onboardingState: registration.metadata.onboardingState ?? {} });
  });

  return app;
}
