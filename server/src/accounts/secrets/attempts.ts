import { type ServerContext } from '../../context';
import { isPassword } from './passwords';
import { secretBytes } from '../tokens';

const QUARTER_HOUR_MS = 15 * 60_000;
const MOST = { password: 10, message: 5 };
type What = keyof typeof MOST;

/**
 * The times of recent attempts, one record for each `what` and `who`. A key begins with the quarter of an hour of the newest attempt, so
 * that old records can be found and deleted. `who` is hashed, because users may type something private in place of their address.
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

/** A time in the far future isn't recent either: it was stored while the server's clock was wrong. */
const isRecent = (context: ServerContext, time = 0) => Math.abs(context.now().getTime() - time) < QUARTER_HOUR_MS;

/** Whether the limit is reached. It stays reached until a quarter of an hour after the last attempt that was counted. */
export function isExhausted(context: ServerContext, what: What, who: string): boolean {
  const times = timesOf(context, what, who);
  return times.length >= MOST[what] && isRecent(context, times.at(-1));
}

/**
 * Counts an attempt to enter a password, or a message to be sent. Returns false when the limit is reached: the caller must refuse.
 * `who` is the id of an account, or an email address, which need not belong to an account.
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

/** The right password resets the count. Once the limit is reached, it is refused as well. */
export async function tryPassword(context: ServerContext, who: string, password: string, hash: string | undefined): Promise<boolean> {
  // Counted before the check, so that parallel requests can't exceed the limit.
  const isRight = countAttempt(context, 'password', who) && (await isPassword(password, hash));
  if (isRight) {
    forgetAttempts(context, 'password', who);
  }
  return isRight;
}
