import { nowMs } from '@kelvo/platform/clock';

/**
 * The moment of a change. Of two versions the later one wins, whatever reaches the server last; so a change is always later than what it
 * changes, also when the clock was put back.
 */
export const stampAfter = (stored: { timestampLastModified?: Date | null } | null | undefined): Date =>
  new Date(Math.max(nowMs(), (stored?.timestampLastModified?.getTime() ?? 0) + 1));
