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
import { isRejectedByServer } from '../../failedRequest';
import { deviceKeys, keepDeviceNumber } from './deviceKeys';
import { createRecoveryCode } from './newRecoveryCode';

/** Links this device to the account, which signs out the previously linked device. Resolves to the new recovery code. */
export async function linkDevice(): Promise<string> {
  const key = await deviceKeys.getPublicDeviceKey();
  const formerNumber = getDeviceId();
  await setDeviceId(null); // the saved number may belong to another account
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

/** True if the user has signed in with a recovery code, or if the server already knows the device but the new code is missing. */
const isLinkingUnfinished = () => Boolean(getLoginToken() ?? (getDeviceKey() && !getDeviceId()));

/**
 * Completes the linking for a user who closed the app before their device was linked. As long as the session of that sign-in is valid, they
 * don't need their recovery code again.
 */
export async function finishLinking(): Promise<string | undefined> {
  if (!getRefreshToken() || !isLinkingUnfinished()) {
    return undefined;
  }
  try {
    return await linkDevice();
  } catch (error) {
    if (isRejectedByServer(error)) {
      return undefined;
    }
    throw error;
  }
}
