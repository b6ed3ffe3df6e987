// Measures how quickly the server responds to a thousand requests per second, with a thousand accounts that each have a journal of one
// year. Target: no response takes longer than a second. Takes about two minutes, and needs 2 GB in the temporary folder for that time.
import { mkdtempSync, rmSync } from 'node:fs';
import http from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { runServerFile, startServer } from './server/startServer.mjs';

const ACCOUNTS = 1000;
const PER_SECOND = 1000;
const SECONDS = 15;

const save = () => {
  const moment = new Date().toISOString();
  const entry = { realmIdString: crypto.randomUUID(), trackingType: 'stool', value: 57, tags: 'urgent', text: 'Nach dem Frühstück' };
  return { ...entry, timestamptracking: moment, timestampentry: moment, timestampLastModified: moment, mealItems: [] };
};
/** `share`: how many of a hundred requests are of this kind. */
const requests = [
  { name: 'save an entry', share: 60, method: 'POST', address: '/api/v4/tracking/postTrackingDataPoint/', body: save },
  { name: 'read the account', share: 30, method: 'GET', address: '/api/v4/auth/metadata/' },
  { name: 'compute insights', share: 5, method: 'GET', address: '/api/v4/tracking/computeStoolInsights/' },
  { name: 'plan notifications', share: 3, method: 'GET', address: '/api/v1/notifications/plan/' },
  { name: 'fetch 750 entries', share: 2, method: 'GET', address: '/api/v4/tracking/getTrackingDataPoints/' },
];
const deck = requests.flatMap((request) => Array.from({ length: request.share }, () => request));

const agent = new http.Agent({ keepAlive: true, maxSockets: 100 });
const ask = (url, { method, address, body }, token) =>
  new Promise((resolve, reject) => {
    const request = http.request(url + address, { method, agent, headers: { 'Access-Token': token } }, (answer) => {
      answer.resume().on('end', () => resolve(answer.statusCode));
    });
    // The server may close an idle connection at the moment when a request is sent on it. Browsers repeat such a request, too.
    const again = (error) => (request.reusedSocket ? resolve(ask(url, { method, address, body }, token)) : reject(error));
    request.on('error', again).end(body && JSON.stringify(body()));
  });

/** Sends each request when it is due, even if earlier ones are not answered yet. Response times are measured from the due time. */
async function load(url, tokens, seconds) {
  const times = new Map(requests.map(({ name }) => [name, []]));
  const answers = [];
  const start = performance.now();
  while (answers.length < PER_SECOND * seconds) {
    const due = start + (answers.length * 1000) / PER_SECOND;
    if (due > performance.now()) {
      await new Promise((resolve) => setTimeout(resolve, 1));
      continue;
    }
    const request = deck[(answers.length * 37) % deck.length];
    const answer = ask(url, request, tokens[(answers.length * 7) % tokens.length]).then((status) => {
      times.get(request.name).push(performance.now() - due);
      return status;
    });
    answers.push(answer);
  }
  const failed = (await Promise.all(answers)).filter((status) => status !== 200).length;
  return { times, failed, count: answers.length, seconds: (performance.now() - start) / 1000 };
}

const folder = mkdtempSync(path.join(tmpdir(), 'kelvo-bench-'));
let server;
try {
  const filling = runServerFile('scripts/bench/server/fill.mts', [folder, ACCOUNTS]);
  const tokens = (await filling.stdout.setEncoding('utf8').toArray()).join('').trim().split('\n');
  server = await startServer(folder);
  await load(server.url, tokens, 5); // warms up the server; this result is ignored
  const before = server.processorSeconds();
  const { times, failed, count, seconds } = await load(server.url, tokens, SECONDS);
  const busy = ((server.processorSeconds() - before) * 1000) / count;

  console.log(`${Math.round(count / seconds)} requests a second (wanted: ${PER_SECOND}), ${failed} failed`);
  console.log(`processor time of each: ${busy.toFixed(2)} ms (at most ${1000 / PER_SECOND}); this one tells more while other programs run`);
  for (const [name, all] of times) {
    all.sort((a, b) => a - b);
    const [median, most, longest] = [0.5, 0.99, 1].map((part) => Math.round(all[Math.ceil(all.length * part) - 1]));
    console.log(`${name}: median ${median} ms, 99 of 100 within ${most} ms, longest ${longest} ms (at most 1000)`);
  }
} finally {
  await server?.end();
  agent.destroy();
  rmSync(folder, { recursive: true, force: true });
}
