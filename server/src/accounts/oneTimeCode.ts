/** A six-digit code on its way by mail or text message. */
export interface OneTimeCode {
  code: string;
  expires: number;
  attemptsLeft: number;
}

const MINUTES_15 = 15 * 60_000;
const ATTEMPTS = 5;

export const newCode = (code: string, now: Date): OneTimeCode => ({ code, expires: now.getTime() + MINUTES_15, attemptsLeft: ATTEMPTS });

/** Each wrong try counts; the fifth one uses the code up. */
export function tryCode(sent: OneTimeCode, code: string, now: Date): 'right' | 'wrong' | 'expired' | 'noAttemptsLeft' {
  if (sent.attemptsLeft <= 0) {
    return 'noAttemptsLeft';
  }
  if (now.getTime() >= sent.expires) {
    return 'expired';
  }
  if (sent.code === code.trim()) {
    return 'right';
  }
  sent.attemptsLeft -= 1;
  return sent.attemptsLeft > 0 ? 'wrong' : 'noAttemptsLeft';
}
