import { USER_CANCELLATION } from '@kelvo/platform/biometrics';

export type BiometricsErrorKind = 'canceled' | 'key_reset_required' | 'unknown';

/** Parts of the systems' error messages for a missing key, or for a key that became invalid because a fingerprint was added. */
const lostKey = ['invalidated', 'key not found:', 'signature error:', 'nsosstatuserrordomain', 'errsec'];

function toErrorMessage(error: unknown): string {
  if (!error) {
    return '';
  }
  const message: unknown = typeof error === 'object' ? Reflect.get(error, 'message') : error;
  if (typeof message === 'string') {
    return message;
  }
  try {
    return JSON.stringify(error);
  } catch {
    return String(error as string);
  }
}

export function classifyBiometricsAuthError(error: unknown): BiometricsErrorKind {
  const text = toErrorMessage(error).trim();
  if (text === USER_CANCELLATION) {
    return 'canceled';
  }
  return lostKey.some((words) => text.toLowerCase().includes(words)) ? 'key_reset_required' : 'unknown';
}
