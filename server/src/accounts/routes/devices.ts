import { randomBytes } from 'node:crypto';

import { Hono } from 'hono';

import { type ServerContext } from '../../context';
import { bodyOf, textIn } from '../../http/body';
import { Refusal } from '../../http/refusal';
import { linkDevice } from '../accountStore';
import { isBiometricKey } from '../secrets/biometricKeys';
import { isDeviceKey } from '../secrets/deviceKeys';
import { recoveryCodeFrom, replaceRecoveryCode } from '../secrets/recoveryCodes';
import { endSessions, signedIn } from '../sessions';
import { textsFor } from './texts';

export function deviceRoutes(context: ServerContext): Hono {
  const app = new Hono();

  /** Links the device of this session; the former one is signed out. Or stores its biometric key. */
  app.patch('/v4/auth/device/', async (c) => {
    const { account, session } = signedIn(context, c);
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
    const { account, session } = signedIn(context, c);
    const { usedCode } = account;
    const code = recoveryCodeFrom(randomBytes(12));
    replaceRecoveryCode(account, code);
    // On the way in, the code that he came with is all that the user has until he has noted this one. In the profile all others end.
    if (session.isOutside && usedCode) {
      account.usedCode = { ...usedCode, nextOnDevice: account.device?.id };
    }
    return c.json({ code, device: account.device?.id });
  });

  return app;
}
