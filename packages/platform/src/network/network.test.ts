import { createServer } from 'node:http';
import { type AddressInfo } from 'node:net';

import { network } from './index';

test('checks the connection with a request to the server, and reports each change once', async () => {
  let requests = 0;
  const server = createServer((_request, answer) => {
    requests += 1;
    answer.writeHead(204).end();
  });
  await new Promise<void>((resolve) => {
    server.listen(0, resolve);
  });
  network.configure({ probeUrl: `http://localhost:${(server.address() as AddressInfo).port}/` });

  const told: boolean[] = [];
  const stop = network.onChange(({ isConnected }) => told.push(isConnected));
  await Promise.all([network.fetch(), network.fetch()]);
  expect(requests).toBe(1);
  await network.fetch();

  server.closeAllConnections();
  await new Promise((resolve) => {
    server.close(resolve);
  });
  await expect(network.fetch()).resolves.toEqual({ isConnected: false });
  expect(told).toEqual([true, false]);
  stop();
});
