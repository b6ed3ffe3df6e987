import { nowMs } from '@kelvo/platform/clock';

/**
 * How far the phone's clock was ahead of the server's when the last token came: some are set by hand, to the wrong hour or year. One that
 * is behind asks the server once too often, and may be put right at any moment: that counts as none.
 */
let aheadMs = 0;

/** What the server's clock shows, or a moment before. Moments that are sent back to it, such as "what is new since", need that. */
export const serverNowMs = (): number => nowMs() - aheadMs;

export function compareClocks(serverMs: number): void {
  aheadMs = Math.max(0, nowMs() - serverMs);
}
