import { persistStoreKey, PREV_EMAIL } from '@kelvo/app-config/constants';
import { biometrics } from '@kelvo/platform/biometrics';
import { PersistedStoreUtil } from '@kelvo/storage';

import { forget, notify } from './sessionValues';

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
const deviceKeys = [
  persistStoreKey.publicDeviceKey,
  persistStoreKey.publicDeviceId,
  persistStoreKey.biometricsEnabled,
  persistStoreKey.hasUnnotedCode,
];

const remove = (keys: readonly string[]) => Promise.all(keys.map((key) => PersistedStoreUtil.removeSecureItem(key)));

/** Ends the session. The device stays linked, and the sign-in screens still know the last user. */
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
  forget('publicDeviceKey', 'publicDeviceId', 'biometricsEnabled', 'hasUnnotedCode');
  await Promise.all([remove(deviceKeys), biometrics.deleteKeys()]);
  if (isNotifying) {
    notify();
  }
}
