import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { signingKeys } from '@kelvo/platform/signingKeys';

import { getDeviceId, getDeviceKey, setDeviceId } from '../../../../Api';
import { forgetBiometrics } from '../../biometrics/model/biometricLogin';

const DEVICE_KEY = 'com.kelvo.deviceKey';

/** The key pair by which the server knows this device. */
export const deviceKeys = {
  /** A new pair is made when there is none, or when the browser has lost it. */
  getPublicDeviceKey: async (): Promise<string> => (await signingKeys.publicKey(DEVICE_KEY)) ?? signingKeys.create(DEVICE_KEY),
  /** Rejects without a key. */
  signChallenge: (challenge: string): Promise<string> => signingKeys.sign(DEVICE_KEY, challenge),
  /** A key counts once the server has accepted it. Only then it stands in the session. */
  checkIfDeviceKeyExists: (): Promise<boolean> => Promise.resolve(Boolean(getDeviceKey())),
};

/** The server knows the key of this device, and the device the number that it has there. */
export const isDeviceLinked = (): boolean => Boolean(getDeviceKey() && getDeviceId());

/**
 * Keeps the number by which the server knows this device from now on. With another number it belongs to somebody else, or anew
 * to the same account: the finger that unlocked the former one opens nothing until its owner says so.
 */
export async function keepDeviceNumber(device: number, former = getDeviceId()): Promise<void> {
  if (String(device) !== former) {
    await forgetBiometrics().catch(SentryUtil.captureException);
  }
  await setDeviceId(device);
}
