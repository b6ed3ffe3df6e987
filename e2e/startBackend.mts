// Starts the backend of one test worker, with fixed confirmation codes and with the `/test/` routes that control it.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import './anotherHour';
import { createServer } from '../server/src/server';

const CODE = '246810';
const dataFolder = mkdtempSync(path.join(tmpdir(), 'kelvo-e2e-'));
const server = await createServer({
  port: 0,
  dataFolder,
  webRoot: process.env.WEB_ROOT ?? path.resolve(import.meta.dirname, '../app/dist'),
  testControls: true,
  codes: { registration: CODE, phone: CODE, reset: CODE, password: CODE },
});
console.log(server.url);

process.once('SIGTERM', () => {
  void server.close().then(() => {
    rmSync(dataFolder, { recursive: true, force: true });
    process.exit(0);
  });
});
