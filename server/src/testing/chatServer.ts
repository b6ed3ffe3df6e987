import { once } from 'node:events';
import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';

import { type TestApp } from './testApp';

/** Makes the chat service of a test's server reachable; on the same port again, if it was there before. */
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
