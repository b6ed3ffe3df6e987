import { getErrorResponse, getServerMessage } from './failedRequest';

export type VerificationErrorType = 'wrongInput' | 'noAttemptsLeft' | 'OTPExpired' | 'generalError';

/** Why a code from an e-mail or text message was rejected, with the server's message. */
export interface VerificationError {
  type: VerificationErrorType;
  data: string | readonly string[];
}

/** Set `expires` for codes that the server answers with status 401 once they have expired. */
export function verificationErrorOf(error: unknown, { expires = false } = {}): VerificationError {
  switch (getErrorResponse(error).status) {
    case 400:
      return { type: 'wrongInput', data: getServerMessage(error, 'code') };
    case 403:
      return { type: 'noAttemptsLeft', data: getServerMessage(error, 'detail') };
    case 401:
      return expires ? { type: 'OTPExpired', data: getServerMessage(error, 'detail') } : { type: 'generalError', data: '' };
    default:
      return { type: 'generalError', data: '' };
  }
}
