import { mkdtempSync, readdirSync, readFileSync, renameSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { hashPassword } from '../accounts/secrets/passwords';
import { createDevice, openTestApp, PASSWORD } from '../testing/testApp';

const folderWith = (text: string, { isInUse = false } = {}) => {
  const dataFolder = mkdtempSync(path.join(tmpdir(), 'kelvo-former-'));
  writeFileSync(path.join(dataFolder, 'server.json'), text);
  const pidFile = path.join(dataFolder, 'server.pid');
  writeFileSync(pidFile, String(process.ppid));
  if (!isInUse) {
    utimesSync(pidFile, 0, 0); // older than the start of the machine, so another program may have the process id now
  }
  return dataFolder;
};

test('all data from the JSON file of an older server are taken over, and are still there at later starts', async () => {
  const meal = { realmIdString: 'meal-1', timestampLastModified: '2026-03-09T08:00:00.000Z' };
  const moment = '2026-03-09T08:15:00.000Z';
  const entry = { realmIdString: 'e-1', trackingType: 'food', timestamptracking: moment, timestampLastModified: moment, mealItems: [meal] };
  const metadata = { email: 'ada@example.org', nickname: 'Ada', groups: [], diseases: ['IBS'], allergies: [] };
  const ada = { id: 'ada', metadata, passwordHash: await hashPassword(PASSWORD), recoveryCodeHash: null, device: null, sessions: [] };
  const inbox = [{ id: 'm', to: 'ada@example.org', sent: moment, language: 'de', subject: 'Hallo', text: 'Ada' }];
  const dataFolder = folderWith(
    JSON.stringify({
      version: 1,
      features: { accounts: { accounts: { ada }, lastDevice: 7 }, inbox },
      personal: {
        ada: {
          tracking: { entries: { 'e-1': entry }, meals: { 'meal-1': { ...meal, isFavourite: true } }, photos: ['meal-1'] },
          favouriteRecipes: [3],
        },
      },
    }),
  );

  for (const _start of ['the first', 'a later one']) {
    const server = await openTestApp({ dataFolder });
    const { data } = await server.send('POST', '/api/v4/auth/login/password/', { email: 'ada@example.org', password: PASSWORD });
    const session = { 'Access-Token': data.accessToken ?? '' };
    expect((await server.send('GET', '/api/v4/tracking/getTrackingDataPoints/', undefined, session)).data).toMatchObject({
      results: [{ realmIdString: 'e-1', mealItems: [{ isFavourite: true, hasImage: true }] }],
    });
    expect(await server.mailsTo('ada@example.org')).toEqual(inbox);
    const accounts = server.context.accounts.all(); // no demo data
    expect(accounts.map(server.context.personalParts)).toMatchObject([{ favouriteRecipes: [3] }]);
    server.close();
    expect(readdirSync(dataFolder)).toEqual(['kelvo.db', 'server.json']);
    // An older server refuses version 2. Otherwise it would start with demo data only, and nobody could sign in.
    expect(JSON.parse(readFileSync(path.join(dataFolder, 'server.json'), 'utf8'))).toMatchObject({ version: 2 });
  }
});

test('the data are not taken over while the older server is still running', async () => {
  const dataFolder = folderWith('{"version":1}', { isInUse: true });
  await expect(openTestApp({ dataFolder })).rejects.toThrow('Stop it first');
  expect(readFileSync(path.join(dataFolder, 'server.json'), 'utf8')).toBe('{"version":1}');
});

test('a start without the database is refused and deletes no photos, and succeeds once the database is back', async () => {
  const dataFolder = mkdtempSync(path.join(tmpdir(), 'kelvo-former-'));
  const server = await openTestApp({ dataFolder });
  const { session } = await server.signUp('ada@example.org', createDevice());
  await server.send('PUT', '/api/v4/tracking/uploadMealItemImage/meal-1/', 'photo', session);
  server.close();
  const photos = () => readdirSync(path.join(dataFolder, 'accounts'), { recursive: true }).filter((file) => String(file).endsWith('.jpg'));
  const database = path.join(dataFolder, 'kelvo.db');
  renameSync(database, `${database}.saved`);
  await expect(openTestApp({ dataFolder })).rejects.toThrow(`${database} is missing`);
  expect(photos()).toHaveLength(1);

  renameSync(`${database}.saved`, database);
  const again = await openTestApp({ dataFolder });
  expect(await again.send('GET', '/api/v4/auth/metadata/', undefined, session)).toMatchObject({ status: 200 });
  again.close();
});

test.each([
  ['damaged', '{"version":1,"fea', 'server.json'],
  ['incomplete', '{"version":1}', 'server.json.moving'],
])('a JSON file that is %s is reported and kept', async (_, text, name) => {
  const dataFolder = folderWith(text);
  const file = path.join(dataFolder, name);
  await expect(openTestApp({ dataFolder })).rejects.toThrow(file);
  await expect(openTestApp({ dataFolder })).rejects.toThrow(file);
  expect(readFileSync(file, 'utf8')).toBe(text);
});
