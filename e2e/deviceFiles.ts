import { readFileSync } from 'node:fs';

import { type Locator, type Page } from '@playwright/test';

/** The device's files: their paths, and whether each is a JPEG that everybody can read. */
export const filesOf = (page: Page) =>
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

/** What is not encrypted and not gone. */
export const plainFiles = async (page: Page) => (await filesOf(page)).filter((file) => /^\/(caches|temporary)\//.test(file.path));

/** What a button shares. Chromium has no share sheet here, so it saves the file. */
export async function savedBy(button: Locator) {
  const [file] = await Promise.all([button.page().waitForEvent('download'), button.tap()]);
  return { name: file.suggestedFilename(), bytes: new Uint8Array(readFileSync(await file.path())) };
}
