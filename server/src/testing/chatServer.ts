import { once } from 'node:events';
import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';

import { type TestApp } from './testApp';

/** Opens a port for the chat service of a test server. Pass `port` to reuse that of an earlier call. */
export async function openChatServer({ chatSockets }: TestApp, port = 0) {
  const server = createServer().on('upgrade', chatSockets.upgrade);
  await once(server.listen(port, 'localhost'), 'listening');
  return {
    port: (server.address() as AddressInfo).port,
    async stop() {
      const closed = once(server, 'close');
      server.close();
      chatSockets.cut();
      await closed;
    },
  };
}
