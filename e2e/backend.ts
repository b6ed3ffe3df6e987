import { spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';

import { type Message } from '../server/src/inbox/messages';
import { type ReceivedRequest } from '../server/src/testControls';

export interface Backend {
  url: string;
  mailsTo(address: string): Promise<Message[]>;
  /** The requests that the server has received in this test, or since the last `forgetRequests`. */
  requests(pathPart?: string): Promise<ReceivedRequest[]>;
  forgetRequests(): Promise<void>;
  setDown(isDown: boolean): Promise<void>;
  /** Moves the server's clock forward. Resolves to the total number of milliseconds by which it is ahead. */
  advanceClock(milliseconds: number): Promise<number>;
  /** The next request whose path contains `path` gets this response, or the next `times` ones. Status 0 drops the connection. */
  fail(failure: { path: string; status?: number; body?: object; times?: number }): Promise<void>;
  /** Undoes `fail` and `setDown`. Also runs after each test. */
  recover(): Promise<void>;
}

const root = path.resolve(__dirname, '..');

/** Starts a backend in its own process. It serves the last build of the app, or the one in `webRoot`. */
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

/** Sends a request as another device of the signed-in user would. The app under test doesn't notice it. */
export async function requestFromOtherDevice(backend: Backend, path: string, method = 'GET', body?: object): Promise<Response> {
  const asked = (await backend.requests('/v4/auth/metadata/')).findLast(({ headers }) => headers['access-token']);
  const headers = { 'Access-Token': asked?.headers['access-token'] ?? '', 'Content-Type': 'application/json' };
  return fetch(`${backend.url}/api/${path}`, { method, headers, body: JSON.stringify(body) });
}

/** The signed-in user's account as the server has stored it. */
export const fetchAccount = async (backend: Backend) =>
  (await (await requestFromOtherDevice(backend, 'v4/auth/metadata/')).json()) as Record<string, unknown>;
