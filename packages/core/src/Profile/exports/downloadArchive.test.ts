import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { apiConfig } from '@kelvo/app-config/constants';
import { setClock } from '@kelvo/platform/clock';
import { files, temporary } from '@kelvo/platform/files';

import { createServer } from '../../../../../server/src/server';
import { createDevice } from '../../../../../server/src/testing/testApp';
import {
  confirmEmail,
  finishRegistration,
  getAccessToken,
  requestHealthData,
  setAccessToken,
  setRefreshToken,
  setRegisterToken,
  startRegistration,
} from '../../Api';
import { downloadArchive } from './downloadArchive';

const CODE = '246810';

test('stores no file until the archive is ready, and renews a session that has expired or was refused', async () => {
  let now = Date.parse('2026-03-10T09:00:00Z');
  const folder = mkdtempSync(path.join(tmpdir(), 'kelvo-export-'));
  const options = { port: 0, dataFolder: folder, webRoot: folder, testControls: true, clock: () => now, codes: { registration: CODE } };
  const server = await createServer(options);
  apiConfig.djangoBaseUrl = `${server.url}/api/`;
  setClock(() => now);
  const form = { nickname: 'Ada', email: 'ada@example.org', password: 'Langes-Wort-7', diseases: ['IBS'] };
  await setRegisterToken((await startRegistration(form as Parameters<typeof startRegistration>[0])).data.token);
  await setRegisterToken((await confirmEmail({ code: CODE })).data.token);
  const { data } = await finishRegistration({ key: createDevice().key });
  await Promise.all([setAccessToken(data.accessToken), setRefreshToken(data.refreshToken)]);

  await requestHealthData();
  expect(await downloadArchive()).toBeNull();
  expect(await files.list(temporary)).toEqual([]);

  now += 3600_000;
  const archive = (await downloadArchive()) ?? '';
  expect((await files.readBytes(archive)).slice(0, 2)).toEqual(new TextEncoder().encode('PK'));

  const body = JSON.stringify({ token: getAccessToken() });
  await fetch(`${server.url}/test/expire`, { method: 'POST', body, headers: { 'Content-Type': 'application/json' } });
  await expect(downloadArchive()).rejects.toThrow('Failed to fetch health data');
  expect(await downloadArchive()).toMatch(/\.zip$/);
  expect(await files.list(temporary)).toHaveLength(2);
  await server.close();
});
