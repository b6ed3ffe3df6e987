import { randomBytes } from 'node:crypto';

import { type Context, Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf, numberIn, textIn } from '../../http/body';
import { isAppOrigin } from '../../http/origin';
import { refuse } from '../../http/refusal';
import { accountByDevice, accountByEmail, accountById, normalizeEmail } from '../accountStore';
import { isExhausted, tryPassword } from '../secrets/attempts';
import { verifyBiometricSignature } from '../secrets/biometricKeys';
import { isSignedBy } from '../secrets/deviceKeys';
import { isRecoveryCode } from '../secrets/recoveryCodes';
import { signIn, signInWithCode } from '../sessions';
import { textsFor } from './texts';
import { issueToken, readToken, revokeToken } from '../tokens';

export function loginRoutes(context: ServerContext): Hono {
  const app = new Hono();
  const newChallenge = () => randomBytes(32).toString('base64url');
  const loginToken = (c: Context) => c.req.header('Login-Token');

  /** An unknown device id gets a challenge as well, so that the response doesn't reveal which ids exist. */
  app.post('/v4/auth/login/possession/challenge/', async (c) => {
    const device = numberIn(await bodyOf(c), 'device');
    const challenge = newChallenge();
    return c.json({ challenge, loginToken: issueToken(context, 'challenge', { device, challenge }) });
  });

  app.post('/v4/auth/login/possession/', async (c) => {
    const { device, challenge } = readToken(context, 'challenge', loginToken(c)) ?? refuse(textsFor(c).loginOver);
    const key = accountByDevice(context, device)?.device?.key;
    if (!isSignedBy(key, challenge, textIn(await bodyOf(c), 'signature'))) {
      refuse(textsFor(c).deviceUnknown);
    }
    return c.json({ loginToken: issueToken(context, 'possession', { device }) });
  });

  app.post('/v4/auth/login/password/', async (c) => {
    const body = await bodyOf(c);
    const email = normalizeEmail(textIn(body, 'email'));
    const proof = loginToken(c);
    const { device } = proof === undefined ? {} : (readToken(context, 'possession', proof) ?? refuse(textsFor(c).loginOver));
    const owner = device === undefined ? undefined : accountByDevice(context, device);
    // The user may have confirmed a new address while the app was closed. Only the linked device may still sign in with the former
    // one, which can belong to another account by now.
    const linked = email !== '' && [owner?.metadata.email, owner?.formerEmail].includes(email) ? owner : undefined;
    const account = linked ?? accountByEmail(context, email);
    // Attempts on the linked device are counted separately, so that a stranger's wrong passwords can't lock its owner out.
    const who = linked?.id ?? email;
    // With a proof by another account's device, the password is neither checked nor counted. The app then repeats this without the proof.
    const isTried = linked !== undefined || device === undefined;
    const isRight = isTried && (await tryPassword(context, who, textIn(body, 'password'), account?.passwordHash));
    if (!account || !isRight) {
      return refuse(isExhausted(context, 'password', who) ? textsFor(c).passwordTooOften : textsFor(c).loginWrong);
    }
    if (linked) {
      if (email === account.metadata.email) {
        delete account.formerEmail; // the device knows the new address now
      }
      return c.json(signIn(context, account));
    }
    // From an unknown device, the password is enough only when no device is linked to the account.
    return c.json(account.device ? { loginToken: issueToken(context, 'recovery', { account: account.id }) } : signIn(context, account));
  });

  app.post('/v4/auth/login/recovery/', async (c) => {
    const claims = readToken(context, 'recovery', loginToken(c)) ?? refuse(textsFor(c).loginOver);
    const account = accountById(context, claims.account);
    const code = textIn(await bodyOf(c), 'code');
    if (!account || !isRecoveryCode(code, account)) {
      return refuse(textsFor(c).recoveryCodeWrong);
    }
    return c.json(signInWithCode(context, account, code));
  });

  app.post('/v4/auth/login/biometric/challenge/', (c) => {
    const { device } = readToken(context, 'possession', loginToken(c)) ?? refuse(textsFor(c).loginOver);
    const challenge = newChallenge();
    return c.json({ challenge, loginToken: issueToken(context, 'biometric', { device, challenge }) });
  });

  app.post('/v4/auth/login/biometric/', async (c) => {
    const signature = textIn(await bodyOf(c), 'signature');
    const token = loginToken(c) ?? '';
    const { device, challenge } = readToken(context, 'biometric', token) ?? refuse(textsFor(c).loginOver);
    revokeToken(context, token); // a challenge is good for one answer, whether that is right or wrong
    const account = accountByDevice(context, device);
    const isAsked = { challenge, isAppOrigin: (origin: string) => isAppOrigin(c, origin) };
    if (!account?.device || !verifyBiometricSignature(account.device, signature, isAsked)) {
      return refuse(textsFor(c).deviceUnknown);
    }
    return c.json(signIn(context, account));
  });

  return app;
}
