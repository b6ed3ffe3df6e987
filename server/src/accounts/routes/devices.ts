import { randomBytes } from 'node:crypto';

import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf, textIn } from '../../http/body';
import { Refusal } from '../../http/refusal';
import { linkDevice } from '../accountStore';
import { isBiometricKey } from '../secrets/biometricKeys';
import { isDeviceKey } from '../secrets/deviceKeys';
import { recoveryCodeFrom, replaceRecoveryCode } from '../secrets/recoveryCodes';
import { endSessions, requireSession } from '../sessions';
import { textsFor } from './texts';

export function deviceRoutes(context: ServerContext): Hono {
  const app = new Hono();

  /** With `key`, links this session's device and signs out the former one. Otherwise stores the linked device's `biometricKey`. */
  app.patch('/v4/auth/device/', async (c) => {
    const { account, session } = requireSession(context, c);
    const body = await bodyOf(c);
    const key = textIn(body, 'key');
    const biometricKey = textIn(body, 'biometricKey');
    const misfit = (field: string) => new Refusal(400, { [field]: [textsFor(c).deviceKeyInvalid] });
    if (key) {
      if (!isDeviceKey(key)) {
        throw misfit('key');
      }
      if (key !== account.device?.key) {
        linkDevice(context, account, key);
        endSessions(account, session);
      }
    } else {
      if (!account.device || !isBiometricKey(biometricKey)) {
        throw misfit('biometricKey');
      }
      Object.assign(account.device, { biometricKey, signatures: 0 });
    }
    return c.json({ key: account.device?.key });
  });

  app.get('/v4/auth/biometrics/disable/', (c) => {
    const { device } = context.account(c);
    delete device?.biometricKey;
    return c.json({});
  });

  app.post('/v4/auth/recovery-code/generate/', (c) => {
    const { account, session } = requireSession(context, c);
    const { usedCode } = account;
    const code = recoveryCodeFrom(randomBytes(12));
    replaceRecoveryCode(account, code);
    // During a sign-in with a recovery code, the used code stays valid: the user has no other until they have noted the new one.
    // When the user creates a code in the profile, all older ones become invalid at once.
    if (session.isOutside && usedCode) {
      account.usedCode = { ...usedCode, nextOnDevice: account.device?.id };
    }
    return c.json({ code, device: account.device?.id });
  });

  return app;
}
