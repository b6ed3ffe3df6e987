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

// Each worker begins at that moment, and its server takes over what it has reckoned.
process.env.CLOCK_AHEAD ??= process.env.AT ? String(Date.parse(process.env.AT) - Date.now()) : '';
const ahead = Number(process.env.CLOCK_AHEAD);
if (Number.isNaN(ahead)) {
  throw new TypeError(`AT is no moment: ${process.env.AT}`);
}
if (ahead) {
  setAhead(ahead);
}

/** For all pages of the context. */
export async function movePages(context: BrowserContext): Promise<void> {
  if (ahead) {
    await context.addInitScript(setAhead, ahead);
  }
}
