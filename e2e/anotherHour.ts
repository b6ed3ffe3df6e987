// `AT=2026-12-31T23:50Z npm run e2e` runs the tests as if it were that moment: for the server, the tests and their pages. This finds bugs
// that show only in the evening, at the turn of the year, or in the night in which summer time begins or ends.
import { type BrowserContext } from '@playwright/test';

/** Moves `Date` ahead. It also runs in pages, so it can't use anything that is defined outside of it. */
function setAhead(milliseconds: number): void {
  const RealDate = Date;
  class MovedDate extends RealDate {
    constructor(...parts: []) {
      super(...((parts.length > 0 ? parts : [MovedDate.now()]) as []));
    }

    static override now(): number {
      return RealDate.now() + milliseconds;
    }
  }
  globalThis.Date = MovedDate as DateConstructor;
}

/**
 * Without `AT`, tests run at the next noon in Berlin, so that their result doesn't depend on the hour at which they are started. In the
 * evening and around 4 a.m., when a journal day ends, some entries that they look for are on another page.
 */
function nextNoon(): number {
  const noon = new Date();
  noon.setUTCHours(11, 0, 0, 0);
  return noon.getTime() + (noon.getTime() < Date.now() ? 24 * 3600_000 : 0);
}

// Kept in the environment, so that child processes (workers and their servers) inherit the same offset.
process.env.CLOCK_AHEAD ??= String((process.env.AT ? Date.parse(process.env.AT) : nextNoon()) - Date.now());
const ahead = Number(process.env.CLOCK_AHEAD);
if (Number.isNaN(ahead)) {
  throw new TypeError(`AT is no moment: ${process.env.AT}`);
}
setAhead(ahead);

/** Moves the clock of all pages of this context. */
export async function movePageClocks(context: BrowserContext): Promise<void> {
  await context.addInitScript(setAhead, ahead);
}
