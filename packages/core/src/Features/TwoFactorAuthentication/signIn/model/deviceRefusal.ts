import { isRefused } from '../../failedRequest';

/** The device has no key to sign with. */
export class MissingSignatureError extends Error {
  override name = 'MissingSignatureError';
}

/** The device can't prove that it is linked, and trying again won't help. */
export const isDeviceRefused = (error: unknown): boolean => error instanceof MissingSignatureError || isRefused(error);
