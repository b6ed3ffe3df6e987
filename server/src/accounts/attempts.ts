import { type ServerContext } from '../context';
import { isPassword } from './passwords';
import { secretBytes } from './tokens';

const QUARTER_HOUR_MS = 15 * 60_000;
const MOST = { password: 10, message: 5 };
type What = keyof typeof MOST;

/** When the last ones were, by hashed keys: what somebody types in place of his address is nobody's business. */
const stateOf = (context: ServerContext) => context.state<Record<string, number[]>>('attempts', () => ({}));
const keyOf = (context: ServerContext, what: What, who: string) => secretBytes(context, `${what} ${who}`).toString('base64url');

/** A time that is still to come was noted before the clock was put right. */
const isRecent = (context: ServerContext, time = 0) => Math.abs(context.now().getTime() - time) < QUARTER_HOUR_MS;

/** Whether there were too many within a quarter of an hour: then there are none for another one. */
export function isExhausted(context: ServerContext, what: What, who: string): boolean {
  const times = stateOf(context)[keyOf(context, what, who)] ?? [];
  return times.length >= MOST[what] && isRecent(context, times.at(-1));
}

/**
 * Counts a try of a password, or a mail or text message. `who` is the id of an account, or an address that need not belong to
 * one. False when it may not be.
 */
export function countAttempt(context: ServerContext, what: What, who: string): boolean {
  if (isExhausted(context, what, who)) {
    return false;
  }
  const all = stateOf(context);
  for (const [key, times] of Object.entries(all)) {
    if (!isRecent(context, times.at(-1))) {
      delete all[key];
    }
  }
  const key = keyOf(context, what, who);
  all[key] = [...(all[key] ?? []).filter((time) => isRecent(context, time)), context.now().getTime()];
  return true;
}

export function forgetAttempts(context: ServerContext, what: What, who: string): void {
  delete stateOf(context)[keyOf(context, what, who)];
}

/** A right password makes up for the wrong ones before it. Once they are exhausted, it isn't taken either. */
export async function tryPassword(context: ServerContext, who: string, password: string, hash: string | undefined): Promise<boolean> {
  // Counted before it is checked, so that many at once don't slip through.
  const isRight = countAttempt(context, 'password', who) && (await isPassword(password, hash));
  if (isRight) {
    forgetAttempts(context, 'password', who);
  }
  return isRight;
}
