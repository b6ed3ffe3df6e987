import { type Server } from 'node:http';
import { createServer as createSecureServer } from 'node:https';
import { type AddressInfo } from 'node:net';

import { serve } from '@hono/node-server';

import { createApp, type ServerOptions } from './app';

export interface RunningServer {
  /** Such as "http://localhost:4000". */
  url: string;
  readonly close: () => Promise<void>;
}

export interface Certificate {
  cert: Buffer;
  key: Buffer;
}

/** Ends connections that stand still, such as a download on a phone without a network. Otherwise they would use memory for hours. */
const LONGEST_PAUSE_MS = 120_000;

/** Starts the server. Port 0 picks a free port. To serve other devices, pass `host` and a certificate: they need HTTPS. */
export async function createServer({
  port,
  host = '127.0.0.1',
  certificate,
  ...options
}: ServerOptions & { port: number; host?: string; certificate?: Certificate }): Promise<RunningServer> {
  const { app, chatSockets, close } = await createApp(options);
  const security = certificate && { createServer: createSecureServer, serverOptions: certificate };
  const server = serve({ fetch: app.fetch, port, hostname: host, ...security }) as Server;
  server.setTimeout(LONGEST_PAUSE_MS); // not for the chat: its web sockets switch this off
  server.on('upgrade', chatSockets.upgrade);
  await new Promise<void>((resolve, reject) => {
    server.once('listening', resolve);
    server.once('error', reject);
  });
  const { port: taken } = server.address() as AddressInfo;
  return {
    url: `${certificate ? 'https' : 'http'}://localhost:${taken}`,
    async close() {
      await new Promise((resolve) => {
        server.close(resolve);
        server.closeAllConnections();
        chatSockets.cut();
      });
      close();
    },
  };
}
