import { generateRecoveryCode, getLoginToken, getRefreshToken, setDeviceId, setDeviceKey, submitDeviceKey } from '../../../../Api';
import { isRefused } from '../../failedRequest';
import { deviceKeys, isDeviceLinked } from './deviceKeys';

/** Makes this the device of the account, which signs the former one out. Answers with the new recovery code. */
export async function linkDevice(): Promise<string> {
  const key = await deviceKeys.getPublicDeviceKey();
  const { status } = await submitDeviceKey({ key });
  if (status !== 200) {
    throw new Error(`The device's key was answered with ${status}`);
  }
  await setDeviceKey(key);
  const { data } = await generateRecoveryCode();
  if (data.device) {
    await setDeviceId(data.device);
  }
  return data.code;
}

/**
 * A recovery code works once. Who has signed in with his, and closed the app before this device was linked, could never come
 * back: as long as the session of that sign-in lasts, it can still be done.
 */
export async function finishLinking(): Promise<string | undefined> {
  if (isDeviceLinked() || !getLoginToken() || !getRefreshToken()) {
    return undefined;
  }
  try {
    return await linkDevice();
  } catch (error) {
    if (isRefused(error)) {
      return undefined;
    }
    throw error;
  }
}
