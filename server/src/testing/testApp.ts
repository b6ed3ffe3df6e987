/*
 * Runs a server inside the test process and plays its clients: a phone and a browser that sign
 * with their own keys. `openTestApp` gives the server a temporary folder, a clock that stands
 * still until a test sets it, and fixed codes. Requests go through `send`, which `signUp` uses to
 * register a device and obtain the session header for later calls. Tests call `close` at the end
 * to stop the server and delete its folder.
 */
import { createHash, createSign, generateKeyPairSync } from 'node:crypto';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { createApp, type ServerOptions } from '../app';
import { type Message } from '../inbox';

export const PASSWORD = 'Langes-Wort-7';
export const CODE = '246810';
export const WRONG_CODE = '111111';

/** The key pair of a phone. */
export function createDevice() {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  return {
    key: publicKey.export({ format: 'der', type: 'spki' }).toString('base64'),
    // The private key stays in this closure, so tests sign through the device and pass on only
    // `key`.
    sign: (text: string) => createSign('RSA-SHA256').update(text).sign(privateKey, 'base64'),
  };
}
export type TestDevice = ReturnType<typeof createDevice>;

/** A browser with a fingerprint sensor. `changes` replaces parts of the response that `unlock` returns, for example to forge it. */
export function createSensor() {
  const { publicKey, privateKey } = generateKeyPairSync('ec', { namedCurve: 'prime256v1' });
  // In WebAuthn, flags 5 means that the user is present (1) and verified (4).
  const honest = { type: 'webauthn.get', origin: 'http://localhost', host: 'localhost', flags: 5, count: 0 };
  return {
    key: publicKey.export({ format: 'der', type: 'spki' }).toString('base64'),
    unlock(challenge: string, changes: Partial<typeof honest> = {}) {
      const { type, origin, host, flags, count } = { ...honest, ...changes };
      // Authenticator data of 37 bytes: 32 for the hash of the host, one for the flags, four for
      // the counter. Only the last counter byte is filled, so `count` must stay below 256.
      const said = Buffer.concat([createHash('sha256').update(host).digest(), Buffer.from([flags, 0, 0, 0, count])]);
      const client = Buffer.from(JSON.stringify({ type, challenge: Buffer.from(challenge).toString('base64url'), origin }));
      // The signature covers the authenticator data followed by the hash of the client data, in
      // this order.
      const signature = createSign('sha256').update(said).update(createHash('sha256').update(client).digest()).sign(privateKey);
      // Base64url contains no dots, so the parts can be split again.
      return [said, client, signature].map((part) => part.toString('base64url')).join('.');
    },
  };
}
export type TestSensor = ReturnType<typeof createSensor>;

interface Answer {
  status: number;
  /** Typed as a record of texts, because most responses are. Tests that expect something else compare the whole object. */
  data: Record<string, string>;
}

/** A server with its own data, fixed codes and a clock that tests can set. Requests reach it without a port. */
export async function openTestApp(options: Partial<ServerOptions> = {}) {
  const folder = mkdtempSync(path.join(tmpdir(), 'kelvo-server-'));
  const clock = { now: Date.parse('2026-03-10T09:00:00.000Z') };
  const codes = { registration: CODE, phone: CODE, reset: CODE, password: CODE };
  // `options` come last and replace whole defaults: passing `codes` drops all four fixed ones.
  const {
    app,
    context,
    chatSockets,
    clearDeletions,
    close: stop,
  } = await createApp({ dataFolder: folder, webRoot: folder, clock: () => clock.now, codes, ...options });

  const send = async (method: string, address: string, body?: unknown, headers: Record<string, string> = {}): Promise<Answer> => {
    const answer = await app.request(address, { method, headers, ...(body === undefined ? {} : { body: JSON.stringify(body) }) });
    const text = await answer.text();
    // Other answers are wrapped, so an empty body becomes `{ text: '' }`.
    return { status: answer.status, data: text.startsWith('{') || text.startsWith('[') ? JSON.parse(text) : { text } };
  };

  /** Creates an account and links this device, with the same requests as the app. */
  const signUp = async (email: string, device: TestDevice) => {
    const form = { nickname: 'Ada', email, password: PASSWORD, diseases: ['IBD:UC'] };
    const started = await send('POST', '/api/v4/auth/registration/start/', form);
    const token = { 'Registration-Token': started.data.token ?? '' };
    // Each step needs the token from the answer before it.
    const confirmed = await send('POST', '/api/v4/auth/registration/confirm/', { code: CODE }, token);
    const { data } = await send(
      'POST',
      '/api/v4/auth/registration/finish/',
      { key: device.key },
      { 'Registration-Token': confirmed.data.token ?? '' },
    );
    const { accessToken = '', refreshToken = '', recoveryCode = '' } = data;
    // A failed step doesn't throw here: if the last answer lacks the fields, the tokens are empty
    // and `device` is NaN.
    return { accessToken, refreshToken, recoveryCode, device: Number(data.device), session: { 'Access-Token': accessToken } };
  };

  // Encoded because a plus sign in an address would otherwise be read as a space.
  const mailsTo = async (email: string): Promise<Message[]> =>
    (await app.request(`/inbox/messages.json?to=${encodeURIComponent(email)}`)).json() as Promise<Message[]>;

  // Stops the server first, because it works with files in this folder.
  const close = () => {
    stop();
    rmSync(folder, { recursive: true });
  };
  return { app, context, chatSockets, clearDeletions, folder, clock, send, signUp, mailsTo, close };
}
export type TestApp = Awaited<ReturnType<typeof openTestApp>>;
