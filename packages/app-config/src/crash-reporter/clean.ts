/**
 * What may leave the phone in a crash report. Tokens, codes, passwords, request bodies and health records must not, and
 * failed requests carry all of them; so of an error only its name, message, method, path and status go on.
 */

type FailedRequest = { config?: { method?: string; url?: string }; response?: { status?: number }; code?: string };

/** Everything else that a caller hands over stays here: nobody can say beforehand what it will hold. */
const harmlessNames = new Set([
  'step',
  'status',
  'statusCode',
  'scheme',
  'screen',
  'type',
  'count',
  'platform',
  'problem',
  'section',
  'articleId',
]);
const jwt = /eyJ[\w-]+\.[\w-]+\.[\w-]*/g;
const email = /[^\s@"'<>]+@[^\s@"'<>]+\.[a-z]{2,}/gi;

const cleanPath = (url: string): string => url.replace(/[?#].*$/, '').replace(/^\w+:\/\/[^/]+/, '');

export const cleanText = (text: string): string =>
  text
    .replace(jwt, '…')
    .replace(email, '…')
    .replace(/(https?:\/\/[^\s?#]+)[?#]\S*/g, '$1')
    .slice(0, 500);

const isFailedRequest = (error: object): error is FailedRequest => 'config' in error && ('response' in error || 'isAxiosError' in error);

/** An error without anything that a library hung onto it. */
export function cleanError(error: unknown): Error {
  if (!(error instanceof Error)) {
    return new Error(typeof error === 'string' ? cleanText(error) : 'Something that is no error was thrown');
  }
  // A parser quotes what it could not read.
  const message = error instanceof SyntaxError ? error.message.replace(/["'`].*/s, '…') : error.message;
  const clean = new Error(cleanText(message));
  clean.name = error.name;
  clean.stack = error.stack?.replace(error.message, clean.message);
  return clean;
}

/** Flat facts only: numbers, booleans and short texts under harmless names. */
export function cleanExtra(extra: Record<string, unknown> = {}, error?: unknown): Record<string, string | number | boolean> {
  const facts: Record<string, string | number | boolean> = {};
  for (const [name, value] of Object.entries(extra)) {
    if (!harmlessNames.has(name)) {
      continue;
    }
    if (typeof value === 'number' || typeof value === 'boolean') {
      facts[name] = value;
    } else if (typeof value === 'string') {
      facts[name] = cleanText(value);
    }
  }
  if (typeof error === 'object' && error && isFailedRequest(error)) {
    const { config, response } = error;
    facts.method = (config?.method ?? 'get').toUpperCase();
    facts.path = cleanPath(config?.url ?? '');
    facts.status = response?.status ?? 0;
  }
  return facts;
}
