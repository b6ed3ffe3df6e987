/** A six-digit code on its way by mail or text message. */
export interface OneTimeCode {
  code: string;
  expires: number;
  attemptsLeft: number;
}

const MINUTE = 60_000;

interface Limits {
  minutes: number;
  attempts: number;
}

export const newCode = (code: string, now: Date, { minutes, attempts }: Limits = { minutes: 15, attempts: 5 }): OneTimeCode => ({
  code,
  expires: now.getTime() + minutes * MINUTE,
  attemptsLeft: attempts,
});

/**
 * Each wrong attempt counts, and after the last one the code is invalid. The right code stays valid: the response can get lost, and
 * a retry must succeed as well. All results but 'right' are also the names of the texts that explain them to the user.
 */
export function tryCode(sent: OneTimeCode, code: string, now: Date): 'right' | 'codeWrong' | 'codeExpired' | 'noAttemptsLeft' {
  if (sent.attemptsLeft <= 0) {
    return 'noAttemptsLeft';
  }
  if (now.getTime() >= sent.expires) {
    return 'codeExpired';
  }
  if (sent.code === code.trim()) {
    return 'right';
  }
  sent.attemptsLeft -= 1;
  return sent.attemptsLeft > 0 ? 'codeWrong' : 'noAttemptsLeft';
}
