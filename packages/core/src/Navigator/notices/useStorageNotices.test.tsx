/*
 * Tests the notice about failed writes by making the browser's IndexedDB refuse them, with alerts
 * replaced by a counter.
 */
import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import { alert } from '@kelvo/platform/alerts';
import { renderHook } from '@testing-library/react';

import { InGerman } from '../../UI/testing/InGerman';
import { useStorageNotices } from './useStorageNotices';

jest.mock('@kelvo/platform/alerts', () => ({ alert: jest.fn() }));

test('tells the user once each time the device becomes full', async () => {
  await openLocalDatabase();
  renderHook(useStorageNotices, { wrapper: InGerman });
  const save = () => {
    localDatabase.write(() => localDatabase.create('TrackingData', new TrackingData('notes')));
    return localDatabase.flush();
  };
  // In each round two saves fail but only one notice is added. The successful save at the end
  // makes the next failure a new one, so the total goes from 1 to 2.
  for (const notices of [1, 2]) {
    const put = jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
      throw new DOMException('full', 'QuotaExceededError');
    });
    await expect(save()).rejects.toThrow('full');
    await expect(save()).rejects.toThrow('full');
    put.mockRestore();
    await save();
    expect(alert).toHaveBeenCalledTimes(notices);
  }
});
