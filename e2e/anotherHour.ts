// `AT=2026-12-31T23:50Z npm run e2e` walks through the app as if it were that moment: for the server, the walks and their pages. What
// holds at noon may fail in the evening, at the turn of the year, or in the night in which the clocks change.
import { type BrowserContext } from '@playwright/test';

/** Also runs in pages, so it is complete in itself. */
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
 * Unless told otherwise, walks take place at the next noon in Berlin. In the evening and around four, when a journal day ends, some of what
 * they look for lies on another page; a walk that is right must not fail because of the hour at which somebody started it.
 */
function nextNoon(): number {
  const noon = new Date();
  noon.setUTCHours(11, 0, 0, 0);
  return noon.getTime() + (noon.getTime() < Date.now() ? 24 * 3600_000 : 0);
}

// Each worker begins at that moment, and its server takes over what it has reckoned.
process.env.CLOCK_AHEAD ??= String((process.env.AT ? Date.parse(process.env.AT) : nextNoon()) - Date.now());
const ahead = Number(process.env.CLOCK_AHEAD);
if (Number.isNaN(ahead)) {
  throw new TypeError(`AT is no moment: ${process.env.AT}`);
}
setAhead(ahead);

/** For all pages of the context. */
export async function movePages(context: BrowserContext): Promise<void> {
  await context.addInitScript(setAhead, ahead);
}
