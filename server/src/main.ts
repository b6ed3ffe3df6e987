import { readFileSync } from 'node:fs';
import path from 'node:path';

import { DEMO_PASSWORD, DEMO_RECOVERY_CODE, demoAccounts } from './accounts';
import { createServer } from './server';

// When the log can't be written, for example on a full disk, the stream emits an error that would end the server if unhandled.
for (const log of [process.stdout, process.stderr]) {
  log.on('error', () => undefined);
}

const root = path.resolve(import.meta.dirname, '../..');
const { TLS_CERT, TLS_KEY } = process.env;

const server = await createServer({
  port: Number(process.env.PORT ?? 4000),
  host: process.env.HOST,
  certificate: TLS_CERT && TLS_KEY ? { cert: readFileSync(TLS_CERT), key: readFileSync(TLS_KEY) } : undefined,
  dataFolder: path.resolve(process.env.KELVO_DATA ?? path.join(root, '.data')),
  webRoot: path.join(root, 'app/dist'),
}).catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});

const [first, second] = demoAccounts;
console.log(`Kelvo             ${server.url}
Demo accounts     ${first?.email} and ${second?.email}, password ${DEMO_PASSWORD}
Recovery code     ${DEMO_RECOVERY_CODE} links a new browser, for demo accounts only and as often as you like
Mails and SMS     ${server.url}/inbox
Support chat      ${server.url}/support`);

const stop = () => void server.close().then(() => process.exit(0));
process.once('SIGINT', stop);
process.once('SIGTERM', stop);
