import { getEncryptionKey, REALM_PATH } from '@kelvo/database/encryption';
import { files } from '@kelvo/platform/files';
import { openObjectDatabase } from '@kelvo/platform/objectDatabase';
import { restartWithoutSaving } from '@kelvo/platform/restart';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';

import { databaseSchema, schemaVersion } from '../../../database/src/databaseSchema';
import { secureApp } from './SecureApp';

jest.mock('@kelvo/platform/restart', () => ({ ...jest.requireActual<object>('@kelvo/platform/restart'), restartWithoutSaving: jest.fn() }));

test('offers to reload the app, but not to start anew, when a newer version has saved the journal', async () => {
  const newer = await openObjectDatabase({ path: REALM_PATH, encryptionKey: await getEncryptionKey(), schema: [], schemaVersion: 999 });
  await newer.close();
  const loadApp = jest.fn();
  const SecureApp = secureApp(loadApp);
  render(<SecureApp />);
  expect(await screen.findByText('Please reload the app')).toBeTruthy();
  expect(screen.queryByText('Start anew')).toBeNull();
  fireEvent.click(screen.getByText('Reload'));
  await waitFor(() => expect(restartWithoutSaving).toHaveBeenCalledTimes(1));
  expect(loadApp).not.toHaveBeenCalled();
});

test('offers only a retry when the disk does not answer, and then opens a journal from before encryption', async () => {
  await files.clearAll();
  const old = await openObjectDatabase({ path: REALM_PATH, schema: databaseSchema, schemaVersion });
  await old.close();
  jest.spyOn(files, 'readRange').mockRejectedValue(new Error('asleep'));
  const SecureApp = secureApp(async () => () => <>My journal</>);
  render(<SecureApp />);
  const again = await screen.findByTestId('database_problem_retry_button');
  expect(screen.queryByText('Start anew')).toBeNull();
  jest.restoreAllMocks();
  fireEvent.click(again);
  expect(await screen.findByText('My journal')).toBeTruthy();
});
