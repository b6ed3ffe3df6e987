import { nowMs } from '@kelvo/platform/clock';

/**
 * How far the phone's clock was ahead of the server's when the last token arrived: users may set it to the wrong hour or year. A clock that
 * is behind counts as 0. It only causes an unnecessary request, and the user may correct it at any moment.
 */
let aheadMs = 0;

/** An estimate of the server's time, early rather than late. Use it for timestamps that are sent back, such as "changed since". */
export const serverNowMs = (): number => nowMs() - aheadMs;

export function setServerTime(serverMs: number): void {
  aheadMs = Math.max(0, nowMs() - serverMs);
}
