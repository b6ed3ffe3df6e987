import {
  getDeviceId,
  getDeviceKey,
  getLoginToken,
  getRefreshToken,
  setDeviceId,
  setDeviceKey,
  setLoginToken,
  submitDeviceKey,
} from '../../../../Api';
import { isRefused } from '../../failedRequest';
import { deviceKeys, keepDeviceNumber } from './deviceKeys';
import { createRecoveryCode } from './newRecoveryCode';

/** Makes this the device of the account, which signs the former one out. Answers with the new recovery code. */
export async function linkDevice(): Promise<string> {
  const key = await deviceKeys.getPublicDeviceKey();
  const formerNumber = getDeviceId();
  await setDeviceId(null); // it may be the number that the device has in somebody else's account
  const { status } = await submitDeviceKey({ key });
  if (status !== 200) {
    throw new Error(`The device's key was answered with ${status}`);
  }
  await setDeviceKey(key);
  const { code, device } = await createRecoveryCode();
  if (device) {
    await keepDeviceNumber(device, formerNumber);
  }
  await setLoginToken(null);
  return code;
}

/** The user has signed in with his recovery code, or the server knows the device already but he has no new code yet. */
const isLinkingUnfinished = () => Boolean(getLoginToken() ?? (getDeviceKey() && !getDeviceId()));

/**
 * Who closed the app before his device was linked need not look for his recovery code again: as long as the session of that
 * sign-in lasts, it can still be done.
 */
export async function finishLinking(): Promise<string | undefined> {
  if (!getRefreshToken() || !isLinkingUnfinished()) {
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
