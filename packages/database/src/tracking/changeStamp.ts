import { nowMs } from '@kelvo/platform/clock';

/**
 * The timestamp for a change to a stored record. The version with the latest timestamp wins, whichever reaches the server last. So a
 * change must be later than the version it replaces, even if the clock was set back.
 */
export const stampAfter = (stored: { timestampLastModified?: Date | null } | null | undefined): Date =>
  new Date(Math.max(nowMs(), (stored?.timestampLastModified?.getTime() ?? 0) + 1));
