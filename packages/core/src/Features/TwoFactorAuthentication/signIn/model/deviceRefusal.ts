import { loginPassword, logout } from '../../../../Api';
import { isRefused } from '../../failedRequest';

/** The device has no key to sign with. */
export class MissingSignatureError extends Error {
  override name = 'MissingSignatureError';
}

/** The device can't prove that it is linked, and trying again won't help. */
export const isDeviceRefused = (error: unknown): boolean => error instanceof MissingSignatureError || isRefused(error);

/**
 * A device that is linked to one account can't sign in to another, and the server's no sounds as after a wrong password.
 * Without the proof of the device it takes a right one.
 */
export async function isOnlyDeviceWrong(credentials: { email: string; password: string }): Promise<boolean> {
  try {
    const { loginToken, accessToken, refreshToken } = (await loginPassword(credentials)).data;
    if (accessToken && refreshToken) {
      logout([refreshToken, accessToken]).catch(() => undefined); // the sign-in begins anew
    }
    return Boolean(loginToken ?? accessToken);
  } catch {
    return false;
  }
}
