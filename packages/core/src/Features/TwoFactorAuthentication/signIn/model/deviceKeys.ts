import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { signingKeys } from '@kelvo/platform/signingKeys';

import { getDeviceId, getDeviceKey, setDeviceId } from '../../../../Api';
import { forgetBiometrics } from '../../biometrics/model/biometricLogin';

const DEVICE_KEY = 'com.kelvo.deviceKey';

/** The key pair by which the server knows this device. */
export const deviceKeys = {
  /** A new pair is made when there is none, or when the browser has lost it. */
  getPublicDeviceKey: async (): Promise<string> => (await signingKeys.publicKey(DEVICE_KEY)) ?? signingKeys.create(DEVICE_KEY),
  /** Rejects if the device has no key. */
  signChallenge: (challenge: string): Promise<string> => signingKeys.sign(DEVICE_KEY, challenge),
  /** True only after the server has accepted the key, because only then it is saved in the session. */
  checkIfDeviceKeyExists: (): Promise<boolean> => Promise.resolve(Boolean(getDeviceKey())),
};

/** True if the server knows this device's key, and the device knows the number that the server has given it. */
export const isDeviceLinked = (): boolean => Boolean(getDeviceKey() && getDeviceId());

/**
 * Saves the number by which the server knows this device. Another number means that the device was linked to another account, or again to
 * the same one. Then the biometric sign-in is disabled until the user enables it again.
 */
export async function keepDeviceNumber(device: number, former = getDeviceId()): Promise<void> {
  if (String(device) !== former) {
    await forgetBiometrics().catch(SentryUtil.captureException);
  }
  await setDeviceId(device);
}
