import { spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';

import { test as base } from '@playwright/test';

interface ReceivedRequest {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

interface Message {
  to: string;
  subject?: string;
  text: string;
}

export interface Backend {
  url: string;
  mailsTo(address: string): Promise<Message[]>;
  /** What the server was asked since the last `forgetRequests`. */
  requests(pathPart?: string): Promise<ReceivedRequest[]>;
  forgetRequests(): Promise<void>;
  setDown(isDown: boolean): Promise<void>;
  advanceClock(milliseconds: number): Promise<void>;
  /** The next requests to this path get this answer; status 0 is none at all. */
  fail(failure: { path: string; status?: number; body?: object; times?: number }): Promise<void>;
}

const root = path.resolve(__dirname, '..');

async function startBackend(): Promise<Backend & { stop: () => Promise<void> }> {
  const child = spawn(path.join(root, 'node_modules/.bin/tsx'), ['e2e/startBackend.mts'], {
    cwd: root,
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [line] = (await once(child.stdout, 'data')) as [Buffer];
  const url = line.toString().trim();
  const post = async (name: string, body: object) => {
    await fetch(`${url}/test/${name}`, { method: 'POST', body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } });
  };
  return {
    url,
    mailsTo: async (address) => (await fetch(`${url}/inbox/messages.json?to=${encodeURIComponent(address)}`)).json() as Promise<Message[]>,
    requests: async (part = '') => (await fetch(`${url}/test/requests?path=${part}`)).json() as Promise<ReceivedRequest[]>,
    forgetRequests: async () => {
      await fetch(`${url}/test/requests`, { method: 'DELETE' });
    },
    setDown: (down) => post('down', { down }),
    advanceClock: (advance) => post('clock', { advance }),
    fail: (failure) => post('fail', failure),
    stop: async () => {
      child.kill();
      await once(child, 'exit');
    },
  };
}

/** Each worker talks to a backend of its own, so that a test may switch it off. */
export const test = base.extend<object, { backend: Backend }>({
  backend: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, use) => {
      const { stop, ...backend } = await startBackend();
      await use(backend);
      await stop();
    },
    { scope: 'worker' },
  ],
  baseURL: async ({ backend }, use) => {
    await use(backend.url);
  },
});

export { expect } from '@playwright/test';
