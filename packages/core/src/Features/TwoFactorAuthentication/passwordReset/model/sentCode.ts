import { takeUnsavedText } from '@kelvo/database';
import { nowMs } from '@kelvo/platform/clock';

/**
 * Whoever resets his password reads the code in another app, and there the phone may end this one. A new start would send a new code,
 * and send him there again.
 */
export const SENT_CODE = 'passwordReset';

/** As the page says. */
const VALID_MS = 15 * 60_000;

export interface SentCode {
  email: string;
  txId: string;
  sentAt: number;
}

/** The code that still waits to be typed. For another address than the one that is asked for there is none. */
export function takeSentCode(email?: string): SentCode | undefined {
  const text = takeUnsavedText(SENT_CODE);
  const sent = text ? (JSON.parse(text) as SentCode) : undefined;
  return sent && nowMs() - sent.sentAt < VALID_MS && (!email || email === sent.email) ? sent : undefined;
}
