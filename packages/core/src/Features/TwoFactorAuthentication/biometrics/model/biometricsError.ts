import { USER_CANCELLATION } from '@kelvo/platform/biometrics';

export type BiometricsErrorKind = 'canceled' | 'key_reset_required' | 'unknown';

/** How the systems say that a key is gone, or that they ended it because somebody's finger was added. */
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
