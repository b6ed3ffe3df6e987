import { documents, FileEnd } from '../files';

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
