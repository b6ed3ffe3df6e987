import { documents, FileEnd } from '../files';
import { browserStore } from '.';

test('once the user cleared his browser’s data, the running app leaves no half file and starts over', async () => {
  const reload = jest.fn();
  Object.assign(globalThis, { location: { reload } });
  const end = await FileEnd.create(`${documents}/journal`);
  await end.write(0, Uint8Array.of(1, 2, 3));
  await new Promise((resolve) => {
    indexedDB.deleteDatabase('kelvo.files').onsuccess = resolve;
  });
  await expect(end.write(3, Uint8Array.of(4))).rejects.toThrow('was cleared');
  await expect(end.write(3, Uint8Array.of(4))).rejects.toThrow('was cleared');
  expect(reload).toHaveBeenCalledTimes(1);

  await jest.isolateModulesAsync(async () => {
    const { files } = await import('../files');
    expect(await files.list(documents)).toEqual([]);
  });
});

test('a browser that refuses once is asked again', async () => {
  jest.spyOn(indexedDB, 'open').mockImplementationOnce(() => {
    throw new DOMException('The operation is insecure.', 'SecurityError');
  });
  const store = browserStore('refused');
  await expect(store.get('a')).rejects.toThrow('insecure');
  expect(await store.get('a')).toBeUndefined();
});
