import { signingKeys } from '@kelvo/platform/signingKeys';

import { getDeviceKey } from '../../../Api';

const DEVICE_KEY = 'com.kelvo.deviceKey';

const deviceKeys = {
  /** A pair that was made before is used again. */
  getPublicDeviceKey: async () => (await signingKeys.publicKey(DEVICE_KEY)) ?? signingKeys.create(DEVICE_KEY),
  signChallenge: (challenge: string) => signingKeys.sign(DEVICE_KEY, challenge),
  /** The key counts once the server has accepted it: only then it stands in the session. */
  checkIfDeviceKeyExists: () => Promise.resolve(Boolean(getDeviceKey())),
};

/** The key pair by which the server knows this device. */
export const useDeviceKeys = () => deviceKeys;
