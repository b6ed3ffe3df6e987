import { loginPassword, logout } from '../../../../Api';
import { isRejectedByServer } from '../../failedRequest';

/** The device has no key to sign with. */
export class MissingSignatureError extends Error {
  override name = 'MissingSignatureError';
}

/** The device can't prove that it is linked, and trying again won't help. */
export const isDeviceRefused = (error: unknown): boolean => error instanceof MissingSignatureError || isRejectedByServer(error);

/**
 * Checks whether a sign-in failed only because this device is linked to another account. The server's response is the same as for a wrong
 * password. So the password is checked again with a sign-in that does not require a linked device.
 */
export async function isOnlyDeviceWrong(credentials: { email: string; password: string }): Promise<boolean> {
  try {
    const { loginToken, accessToken, refreshToken } = (await loginPassword(credentials)).data;
    if (accessToken && refreshToken) {
      logout([refreshToken, accessToken]).catch(() => undefined); // this was only a check, and the user signs in again afterwards
    }
    return Boolean(loginToken ?? accessToken);
  } catch {
    return false;
  }
}
