import { readFileSync } from 'node:fs';

import { type Locator, type Page } from '@playwright/test';

/** The files that the app has stored: their paths, and whether each is an unencrypted JPEG. */
export const listStoredFiles = (page: Page) =>
  page.evaluate(async () => {
    const answerOf = <Result>(request: IDBRequest<Result>) =>
      new Promise<Result>((resolve, reject) => {
        request.onsuccess = () => resolve(request.result);
        request.onerror = () => reject(request.error ?? new Error('no answer'));
      });
    const disk = await answerOf(indexedDB.open('kelvo.files'));
    const stores = disk.transaction(['entries', 'pieces']);
    const files = (await answerOf(stores.objectStore('entries').getAll())) as { path: string; id: number }[];
    const found = [];
    for (const { path: name, id } of files.filter((file) => file.id !== 0)) {
      const start = (await answerOf(stores.objectStore('pieces').get([id, 0]))) as Uint8Array | undefined;
      found.push({ path: name, isPlainPicture: start?.[0] === 0xff && start[1] === 0xd8 });
    }
    disk.close();
    return found;
  });

/** The files in the folders for caches and temporary files, where the app puts unencrypted data. */
export const listUnencryptedFiles = async (page: Page) =>
  (await listStoredFiles(page)).filter((file) => /^\/(caches|temporary)\//.test(file.path));

/** Taps a button that shares a file, and returns the file. Chromium has no share sheet here, so the app downloads it. */
export async function tapAndDownload(button: Locator) {
  const [file] = await Promise.all([button.page().waitForEvent('download'), button.tap()]);
  return { name: file.suggestedFilename(), bytes: new Uint8Array(readFileSync(await file.path())) };
}
