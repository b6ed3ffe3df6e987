import { isAxiosError } from 'axios';

import { isRejection } from '../../Api';

/** The server's response to a failed request. Both fields are `undefined` when there was no response. */
export function getErrorResponse(error: unknown): { status?: number; body?: unknown } {
  const answer = isAxiosError<unknown>(error) ? error.response : undefined;
  return { status: answer?.status, body: answer?.data || undefined };
}

/** True when the server has rejected the request. After any other error, such as a lost connection, a retry may succeed. */
export const isRejectedByServer = (error: unknown): boolean => isRejection(getErrorResponse(error).status);

/** One field of the response body, or an empty string if it contains no text. */
export function getServerMessage(error: unknown, field: string): string | readonly string[] {
  const { body } = getErrorResponse(error);
  const value: unknown = typeof body === 'object' && body !== null ? Reflect.get(body, field) : undefined;
  return typeof value === 'string' || Array.isArray(value) ? (value as string | string[]) : '';
}
