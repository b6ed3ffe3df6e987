import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const scryptAsync = promisify<string, Buffer, number, Buffer>(scrypt);
const LENGTH = 32;

/** The latest hash in each of two queues: Node.js has only four threads for hashing, and needs them for reading files, too. */
const queues: Promise<unknown>[] = [Promise.resolve(), Promise.resolve()];

function derive(password: string, salt: Buffer): Promise<Buffer> {
  const derived = Promise.resolve(queues.shift()).then(() => scryptAsync(password, salt, LENGTH));
  queues.push(derived.catch(() => undefined));
  return derived;
}

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('base64')}:${(await derive(password, salt)).toString('base64')}`;
}

/** Takes just as long when `stored` is `undefined`, so that the response time doesn't reveal whether an account exists. */
export async function isPassword(password: string, stored: string | undefined): Promise<boolean> {
  const [salt = '', hash = ''] = (stored ?? ':').split(':');
  const given = await derive(password, Buffer.from(salt, 'base64'));
  const wanted = Buffer.from(hash, 'base64');
  return wanted.length === given.length && timingSafeEqual(wanted, given);
}

/** At least 12 characters of three kinds (lower case, upper case, digits, others). No blanks at the ends, which the app trims. */
export function isStrongPassword(password: string): boolean {
  const kinds = [/[a-z]/, /[A-Z]/, /\d/, /[^a-zA-Z\d\s]/].filter((kind) => kind.test(password));
  return password === password.trim() && password.length >= 12 && password.length <= 200 && kinds.length >= 3;
}
