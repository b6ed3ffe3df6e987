import { persistStoreKey, PREV_EMAIL, PREV_NICKNAME, programFilesPath, PROGRAM_TYPE } from '@kelvo/app-config/constants';
import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import { credentials } from '@kelvo/platform/credentials';
import { caches, documents, files, temporary } from '@kelvo/platform/files';
import { olderEncryptedStore, plainStore } from '@kelvo/platform/keyValueStore';
import { restartWithoutSaving } from '@kelvo/platform/restart';
import { PersistedStoreUtil } from '@kelvo/storage';
import { focusManager, onlineManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { StrictMode } from 'react';

import { setCountryCode } from '../../Account/authSlice';
import { InGerman } from '../../UI/testing/InGerman';

jest.mock('@kelvo/platform/restart', () => ({
  ...jest.requireActual<object>('@kelvo/platform/restart'),
  restartApp: () => Promise.reject(new Error('disk full')),
  restartWithoutSaving: jest.fn(),
}));

const secureKeys = [...Object.values(persistStoreKey), PREV_EMAIL, PREV_NICKNAME, PROGRAM_TYPE];
const userFiles = [
  `${documents}/mealItemImages/soup.jpg`,
  `${documents}/kelvo.realm.backup.2026-01-01`,
  `${documents}/kelvo.realm.aside.2026-01-01`,
  `${documents}/me.jpg`,
  `${documents}/Kelvo_Datenexport.zip`,
  `${programFilesPath}5/breath.mp3`,
  `${caches}/picture.jpg`,
  `${temporary}/plain-photo.jpg`,
];

/** Imports the modules only after opening the database, because they read it while they load. */
async function openScreen() {
  await openLocalDatabase();
  const [{ DeleteAccountScreen }, { api }, { store }] = await Promise.all([
    import('./DeleteAccountScreen'),
    import('../../Api'),
    import('../../Store'),
  ]);
  const send = jest.fn();
  api.defaults.adapter = send;
  const client = new QueryClient({ defaultOptions: { mutations: { retryDelay: 0 } } });
  const open = () =>
    render(
      <StrictMode>
        <InGerman>
          <QueryClientProvider client={client}>
            <DeleteAccountScreen />
          </QueryClientProvider>
        </InGerman>
      </StrictMode>,
    );
  return { open, send, store };
}

test('keeps all data when the deletion fails, and wipes all of it after a success, even if one step of the wipe fails', async () => {
  const { open, send, store } = await openScreen();
  localDatabase.write(() => localDatabase.create('TrackingData', new TrackingData('mood')));
  await Promise.all(secureKeys.map((key) => PersistedStoreUtil.setSecureItem(key, 'mine')));
  await Promise.all(userFiles.map((file) => files.write(file, 'mine')));
  await plainStore.set('userProfileImagePath', `${documents}/me.jpg`);
  await olderEncryptedStore.set('@accessToken', 'of an old version');
  const key = await credentials.get('realmEncryptionKey');

  send.mockRejectedValueOnce(new Error('Network Error')).mockResolvedValue({ status: 204 });
  open();
  const retry = await screen.findByRole('button', { name: 'Erneut versuchen' });
  expect(screen.getByRole('alert').textContent).toContain('auf diesem Gerät ist noch alles da');
  expect(localDatabase.objects('TrackingData')).toHaveLength(1);
  await act(async () => {
    for (const isThere of [false, true]) {
      focusManager.setFocused(isThere);
      onlineManager.setOnline(isThere);
    }
  });
  expect(send).toHaveBeenCalledTimes(1); // returning to the app doesn't retry the deletion

  store.dispatch(setCountryCode('DE')); // still being written to disk when the wipe starts
  jest.spyOn(localDatabase, 'write').mockImplementationOnce(() => {
    throw new Error('A record is broken');
  });
  fireEvent.click(retry);
  await waitFor(() => expect(restartWithoutSaving).toHaveBeenCalledTimes(1));

  expect(send.mock.calls).toMatchObject(Array(2).fill([{ method: 'delete', url: 'v4/auth/metadata/' }]));
  expect(['TrackingData', 'AccountInfo'].map((type) => localDatabase.objects(type as 'TrackingData').length)).toEqual([0, 0]);
  expect((await files.list(documents)).map(({ name }) => name)).toEqual(['kelvo.realm']);
  expect([...(await files.list(caches)), ...(await files.list(temporary))]).toEqual([]);
  expect((await Promise.all(secureKeys.map(PersistedStoreUtil.getSecureItem))).filter(Boolean)).toEqual([]);
  expect([await plainStore.keys(), await olderEncryptedStore.keys()]).toEqual([[], []]);
  expect(key).not.toBeNull();
  expect(await credentials.get('realmEncryptionKey')).toEqual(key);
});

test('clears the deletion token once the server answers, after the user has gone back to the app while offline', async () => {
  const { open, send } = await openScreen();
  const { getDeletionToken, setAccessToken } = await import('../../Api');
  await setAccessToken('mine');
  const offline = new Error('Network Error');
  send.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline).mockResolvedValue({ status: 200, headers: {} });
  open();
  fireEvent.click(await screen.findByRole('button', { name: 'Zurück zur App' }));
  expect(getDeletionToken()).toBe('mine');
  await waitFor(() => expect(getDeletionToken()).toBeNull());
  expect(send.mock.calls.map(([{ method }]: [{ method: string }]) => method)).toEqual(['delete', 'get', 'get']);
});
