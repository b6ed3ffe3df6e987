import { type ServerContext } from '../../context';
import { isPassword } from './passwords';
import { secretBytes } from '../tokens';

const QUARTER_HOUR_MS = 15 * 60_000;
const MOST = { password: 10, message: 5 };
type What = keyof typeof MOST;

/**
 * When somebody's last ones were, under the quarter of an hour of the newest: so the old ones are found and deleted. Each key is stored
 * alone, since anybody may try any address. It is hashed: what somebody types in place of his address is nobody's business.
 */
const recordsIn = (context: ServerContext) => context.records<{ times: number[] }>(null, 'attempts');
const quarterOf = (context: ServerContext) => Math.floor(context.now().getTime() / QUARTER_HOUR_MS);
function keysOf(context: ServerContext, what: What, who: string): [current: string, former: string] {
  const hash = secretBytes(context, `${what} ${who}`).toString('base64url');
  const quarter = quarterOf(context);
  return [`${quarter} ${hash}`, `${quarter - 1} ${hash}`];
}

function timesOf(context: ServerContext, what: What, who: string): number[] {
  const [current, former] = keysOf(context, what, who);
  const { times } = recordsIn(context).get(current) ?? recordsIn(context).get(former) ?? { times: [] };
  return times;
}

/** A time that is still to come was noted before the clock was put right. */
const isRecent = (context: ServerContext, time = 0) => Math.abs(context.now().getTime() - time) < QUARTER_HOUR_MS;

/** Whether there were too many within a quarter of an hour: then there are none for another one. */
export function isExhausted(context: ServerContext, what: What, who: string): boolean {
  const times = timesOf(context, what, who);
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
  const records = recordsIn(context);
  records.keys(String(quarterOf(context) - 1)).forEach(records.delete);
  const times = timesOf(context, what, who).filter((time) => isRecent(context, time));
  records.put(keysOf(context, what, who)[0], { times: [...times, context.now().getTime()] });
  return true;
}

export function forgetAttempts(context: ServerContext, what: What, who: string): void {
  keysOf(context, what, who).forEach(recordsIn(context).delete);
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
