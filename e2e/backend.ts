import { spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';

import { type Message } from '../server/src/inbox/messages';
import { type ReceivedRequest } from '../server/src/testControls';

export interface Backend {
  url: string;
  mailsTo(address: string): Promise<Message[]>;
  /** What the server was asked in this test, since the last `forgetRequests`. */
  requests(pathPart?: string): Promise<ReceivedRequest[]>;
  forgetRequests(): Promise<void>;
  setDown(isDown: boolean): Promise<void>;
  /** Answers how far the server's clock is ahead now. */
  advanceClock(milliseconds: number): Promise<number>;
  /** The next requests to this path get this answer; status 0 is none at all. */
  fail(failure: { path: string; status?: number; body?: object; times?: number }): Promise<void>;
  /** What was to fail works again, as it does for each new test. */
  recover(): Promise<void>;
}

const root = path.resolve(__dirname, '..');

/** Of the app that was built, unless it shall hand out another one. */
export async function startBackend({ webRoot }: { webRoot?: string } = {}): Promise<Backend & { stop: () => Promise<void> }> {
  const child = spawn(path.join(root, 'node_modules/.bin/tsx'), ['e2e/startBackend.mts'], {
    cwd: root,
    env: { ...process.env, ...(webRoot && { WEB_ROOT: webRoot }) },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const [line] = (await once(child.stdout, 'data')) as [Buffer];
  const url = line.toString().trim();
  const post = (name: string, body: object) =>
    fetch(`${url}/test/${name}`, { method: 'POST', body: JSON.stringify(body), headers: { 'Content-Type': 'application/json' } });
  return {
    url,
    mailsTo: async (address) => (await fetch(`${url}/inbox/messages.json?to=${encodeURIComponent(address)}`)).json() as Promise<Message[]>,
    requests: async (part = '') => (await fetch(`${url}/test/requests?path=${part}`)).json() as Promise<ReceivedRequest[]>,
    forgetRequests: async () => {
      await fetch(`${url}/test/requests`, { method: 'DELETE' });
    },
    setDown: async (down) => {
      await post('down', { down });
    },
    advanceClock: async (advance) => ((await (await post('clock', { advance })).json()) as { ahead: number }).ahead,
    fail: async (failure) => {
      await post('fail', failure);
    },
    recover: async () => {
      await post('down', { down: false });
      await fetch(`${url}/test/fail`, { method: 'DELETE' });
    },
    stop: async () => {
      child.kill();
      await once(child, 'exit');
    },
  };
}

/** Asks the server as another device of the signed-in user would: the app doesn't know of it. */
export async function askElsewhere(backend: Backend, path: string, method = 'GET', body?: object): Promise<Response> {
  const asked = (await backend.requests('/v4/auth/metadata/')).findLast(({ headers }) => headers['access-token']);
  const headers = { 'Access-Token': asked?.headers['access-token'] ?? '', 'Content-Type': 'application/json' };
  return fetch(`${backend.url}/api/${path}`, { method, headers, body: JSON.stringify(body) });
}

/** The account as the server has it. */
export const accountOf = async (backend: Backend) =>
  (await (await askElsewhere(backend, 'v4/auth/metadata/')).json()) as Record<string, unknown>;
