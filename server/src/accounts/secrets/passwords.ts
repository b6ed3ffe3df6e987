import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';

const derive = promisify<string, Buffer, number, Buffer>(scrypt);
const LENGTH = 32;

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString('base64')}:${(await derive(password, salt, LENGTH)).toString('base64')}`;
}

/** Takes just as long when `stored` is `undefined`, so that the response time doesn't reveal whether an account exists. */
export async function isPassword(password: string, stored: string | undefined): Promise<boolean> {
  const [salt = '', hash = ''] = (stored ?? ':').split(':');
  const given = await derive(password, Buffer.from(salt, 'base64'), LENGTH);
  const wanted = Buffer.from(hash, 'base64');
  return wanted.length === given.length && timingSafeEqual(wanted, given);
}

/** At least 12 characters of three kinds (lower case, upper case, digits, others). No blanks at the ends, which the app trims. */
export function isStrongPassword(password: string): boolean {
  const kinds = [/[a-z]/, /[A-Z]/, /\d/, /[^a-zA-Z\d\s]/].filter((kind) => kind.test(password));
  return password === password.trim() && password.length >= 12 && password.length <= 200 && kinds.length >= 3;
}
