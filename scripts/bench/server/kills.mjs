// Kills the server 30 times while 40 clients save entries, and checks that no confirmed entry is lost. Not part of `npm run bench`; takes
// about two minutes: node scripts/bench/server/kills.mjs
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { startServer } from './startServer.mjs';

const KILLS = 30;
const PEOPLE = 40;

const folder = mkdtempSync(path.join(tmpdir(), 'kelvo-kills-'));
const confirmed = new Map();
let session;
let lost = 0;
let counted = 0;

async function ask(url, address, method = 'GET', body) {
  const answer = await fetch(`${url}/api/v4/${address}`, { method, headers: session, body: body && JSON.stringify(body) });
  if (!answer.ok) {
    throw new Error(`${answer.status} ${address}`);
  }
  return answer.json();
}

/** One client saves new entries and corrects old ones until the server stops responding. */
async function save(url, isOver) {
  while (!isOver()) {
    const known = [...confirmed.keys()];
    const isCorrection = known.length > 0 && Math.random() < 0.3;
    const realmIdString = isCorrection ? known[Math.floor(Math.random() * known.length)] : crypto.randomUUID();
    const moment = new Date().toISOString();
    const entry = { realmIdString, trackingType: 'pain', value: 50, timestamptracking: moment, timestampLastModified: moment };
    try {
      await ask(url, 'tracking/postTrackingDataPoint/', 'POST', entry);
    } catch {
      return;
    }
    if (moment > (confirmed.get(realmIdString) ?? '')) {
      confirmed.set(realmIdString, moment);
    }
    counted += 1;
  }
}

async function wholeJournal(url) {
  const entries = new Map();
  for (let offset = 0, isMore = true; isMore; offset += 750) {
    const { results, next } = await ask(url, `tracking/getTrackingDataPoints/?limit=750&offset=${offset}`);
    results.forEach((entry) => entries.set(entry.realmIdString, entry.timestampLastModified));
    isMore = Boolean(next);
  }
  return entries;
}

let server = await startServer(folder);
const { accessToken } = await ask(server.url, 'auth/login/password/', 'POST', {
  email: 'ohne-geraet@kelvo.example', // no device is linked to this account, so the password is enough
  password: 'Kelvo-Demo-2026',
});
session = { 'Access-Token': accessToken };
for (let kill = 0; kill < KILLS; kill += 1) {
  let isOver = false;
  const people = Array.from({ length: PEOPLE }, () => save(server.url, () => isOver));
  await new Promise((resolve) => setTimeout(resolve, 300 + Math.random() * 1200));
  await server.end('SIGKILL');
  isOver = true;
  await Promise.all(people);
  server = await startServer(folder);
  const stored = await wholeJournal(server.url);
  lost += [...confirmed].filter(([id, moment]) => (stored.get(id) ?? '') < moment).length;
}
await server.end();
rmSync(folder, { recursive: true, force: true });
console.log(`${KILLS} kills, ${counted} confirmed saves of ${confirmed.size} entries: ${lost} lost`);
process.exitCode = lost > 0 ? 1 : 0;
