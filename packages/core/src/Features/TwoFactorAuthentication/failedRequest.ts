import { APP_LOCKED } from '@kelvo/app-config/constants';
import { isAxiosError } from 'axios';

/** What the server said to a request that failed; nothing where it never answered. */
export function answerOf(error: unknown): { status?: number; body?: unknown } {
  const answer = isAxiosError<unknown>(error) ? error.response : undefined;
  return { status: answer?.status, body: answer?.data || undefined };
}

/** "Too slow", "too many requests" and "closed for maintenance". */
const temporary = [408, 429, APP_LOCKED];

/** The server has said no. Everything else, such as a lost connection, may go better next time. */
export function isRefused(error: unknown): boolean {
  const { status = 500 } = answerOf(error);
  return status < 500 && !temporary.includes(status);
}

/** One field of the answer's body. */
export function messageOf(error: unknown, field: string): string | readonly string[] {
  const { body } = answerOf(error);
  const value: unknown = typeof body === 'object' && body !== null ? Reflect.get(body, field) : undefined;
  return typeof value === 'string' || Array.isArray(value) ? (value as string | string[]) : '';
}
