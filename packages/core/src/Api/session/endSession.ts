import { persistStoreKey, PREV_EMAIL } from '@kelvo/app-config/constants';
import { signingKeys } from '@kelvo/platform/signingKeys';
import { PersistedStoreUtil } from '@kelvo/storage';

import { forget, notify } from './sessionValues';

/** The key pair of the biometric sign-in. */
export const BIOMETRIC_KEY_TAG = 'biometrics';

const sessionKeys = [persistStoreKey.accessToken, persistStoreKey.refreshToken, persistStoreKey.loginToken, persistStoreKey.registerToken];
const userKeys = [
  persistStoreKey.userType,
  persistStoreKey.userGroups,
  persistStoreKey.userProfile,
  PREV_EMAIL,
  persistStoreKey.onboardingDone,
  persistStoreKey.disableAutoLogin,
  persistStoreKey.authType,
];
const deviceKeys = [persistStoreKey.publicDeviceKey, persistStoreKey.publicDeviceId, persistStoreKey.biometricsEnabled];

const remove = (keys: readonly string[]) => Promise.all(keys.map((key) => PersistedStoreUtil.removeSecureItem(key)));

/** Ends the session. The device stays linked, and the sign-in screens still know who was here. */
export async function clearSession(isNotifying = true): Promise<void> {
  forget('accessToken', 'refreshToken', 'loginToken', 'registerToken');
  await remove(sessionKeys);
  if (isNotifying) {
    notify();
  }
}

/** Ends the session and forgets the user. */
export async function clearTokens(isNotifying = true): Promise<void> {
  forget('accessToken', 'refreshToken', 'loginToken', 'registerToken', 'authType');
  await remove([...sessionKeys, ...userKeys]);
  if (isNotifying) {
    notify();
  }
}

/** Unlinks the device. */
export async function clearDeviceKey(isNotifying = true): Promise<void> {
  forget('publicDeviceKey', 'publicDeviceId', 'biometricsEnabled');
  await Promise.all([remove(deviceKeys), signingKeys.remove(BIOMETRIC_KEY_TAG)]);
  if (isNotifying) {
    notify();
  }
}
