import { signingKeys } from '@kelvo/platform/signingKeys';

import { getDeviceId, getDeviceKey } from '../../../../Api';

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
