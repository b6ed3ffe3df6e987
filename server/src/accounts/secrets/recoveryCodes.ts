import { createHash } from 'node:crypto';

import { type Account } from '../accountTypes';

/** Without letters and digits that look alike on paper. */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

/** Works for the demo accounts only, and more than once. */
export const DEMO_RECOVERY_CODE = 'KELV-DEMO-CODE';

/** Twelve letters in groups of four, made from at least twelve random bytes. */
export function recoveryCodeFrom(bytes: Uint8Array): string {
  const letters = [...bytes.subarray(0, 12)].map((byte) => LETTERS[byte % LETTERS.length]).join('');
  return (letters.match(/.{4}/g) ?? []).join('-');
}

/** Blanks, dashes and small letters don't matter when somebody types the code from a note. */
const typed = (code: string): string => code.toUpperCase().replaceAll(/[^A-Z\d]/g, '');

export const hashRecoveryCode = (code: string): string => createHash('sha256').update(typed(code)).digest('base64');

type Codes = Pick<Account, 'recoveryCodeHash' | 'usedCode' | 'demo'>;

export function isRecoveryCode(code: string, { recoveryCodeHash, usedCode, demo }: Codes): boolean {
  const hash = hashRecoveryCode(code);
  return hash === recoveryCodeHash || hash === usedCode?.hash || (demo === true && hash === hashRecoveryCode(DEMO_RECOVERY_CODE));
}

/** Makes this the account's only valid recovery code. */
export function replaceRecoveryCode(account: Codes, code: string): void {
  account.recoveryCodeHash = hashRecoveryCode(code);
  delete account.usedCode;
}
