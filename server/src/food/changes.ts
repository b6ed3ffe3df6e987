import { createHash } from 'node:crypto';

import { type ServerContext } from '../context';

const fingerprint = (content: unknown) => createHash('sha256').update(JSON.stringify(content)).digest('base64url').slice(0, 16);

export interface Content {
  name: string;
  fingerprint: string;
}

/** Content of the source code that may be edited between two starts of the server. */
export const fingerprintContent = (name: string, content: unknown): Content => ({ name, fingerprint: fingerprint(content) });

/**
 * Whether the content was edited at or after `timestamp` (Unix seconds), so that the app downloads only what has changed. Always true
 * without a valid timestamp. An edit counts from the first request after it, because only then the new fingerprint is noticed.
 */
export function changedSince(context: ServerContext, { name, fingerprint: present }: Content, timestamp: string | undefined): boolean {
  const seen = context.state<Record<string, { fingerprint: string; since: number }>>('contentChanges', () => ({}));
  let known = seen[name];
  if (known?.fingerprint !== present) {
    known = { fingerprint: present, since: Math.floor(context.now().getTime() / 1000) };
    seen[name] = known;
  }
  const asked = Number(timestamp);
  return !(asked > 0) || known.since >= asked;
}
