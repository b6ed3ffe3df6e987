import { createHash } from 'node:crypto';

import { type ServerContext } from '../context';

const fingerprint = (content: unknown) => createHash('sha256').update(JSON.stringify(content)).digest('base64url').slice(0, 16);

export interface Content {
  name: string;
  fingerprint: string;
}

/** Content of this program that may be edited between two starts. */
export const contentOf = (name: string, content: unknown): Content => ({ name, fingerprint: fingerprint(content) });

/**
 * Whether the content got its present form at or after `timestamp` (Unix seconds), so that an app that asks for what
 * is new also gets what was edited here. Without a readable timestamp everything is new.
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
