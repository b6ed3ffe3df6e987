import { takeUnsavedText } from '@kelvo/database';
import { nowMs } from '@kelvo/platform/clock';

/**
 * The key under which a requested code is remembered. The phone may end the app while the user reads the code in their e-mails. Without
 * this, they would have to request another code and leave the app again.
 */
export const SENT_CODE = 'passwordReset';

/** The lifetime of a code, which the screen also states. */
const VALID_MS = 15 * 60_000;

export interface SentCode {
  email: string;
  txId: string;
  sentAt: number;
}

/** Returns the last requested code if it is still valid and, when `email` is given, was sent to that address. */
export function takeSentCode(email?: string): SentCode | undefined {
  const text = takeUnsavedText(SENT_CODE);
  const sent = text ? (JSON.parse(text) as SentCode) : undefined;
  return sent && nowMs() - sent.sentAt < VALID_MS && (!email || email === sent.email) ? sent : undefined;
}
