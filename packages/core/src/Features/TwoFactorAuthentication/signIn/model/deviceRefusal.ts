import { answerOf } from '../../failedRequest';

/** The device has no key to sign with. */
export class MissingSignatureError extends Error {
  override name = 'MissingSignatureError';
}

const refusals = [400, 401, 403, 404];

/** The device can't prove that it is linked, and trying again won't help. A lost connection says nothing about the device. */
export const isDeviceRefused = (error: unknown): boolean =>
  error instanceof MissingSignatureError || refusals.includes(answerOf(error).status ?? 0);
