import { type Page } from '@playwright/test';

import { expect, signIn, test } from './kelvo';

const problem = (page: Page) => page.getByTestId('database_problem');
const retry = (page: Page) => page.getByTestId('database_problem_retry_button').tap();
const setAside = (page: Page) => page.getByTestId('database_problem_set_aside_button');

type Task<Result> = (store: IDBObjectStore, records: [key: string, value: unknown][]) => Result;

/** Runs `task` in the page, on one object store of IndexedDB. `task` can't use anything that is defined outside of it. */
const onDisk = <Result>(page: Page, database: string, table: string, task: Task<Result>): Promise<Result> =>
  page.evaluate<Result>(`(async () => {
    const answer = (request) => new Promise((resolve, reject) => {
      request.onsuccess = () => resolve(request.result);
      request.onerror = () => reject(request.error);
    });
    const disk = await answer(indexedDB.open('${database}'));
    const change = disk.transaction('${table}', 'readwrite');
    const store = change.objectStore('${table}');
    const [keys, values] = await Promise.all([answer(store.getAllKeys()), answer(store.getAll())]);
    const done = new Promise((resolve) => (change.oncomplete = resolve));
    const result = (${String(task)})(store, keys.map((key, index) => [key, values[index]]));
    await done;
    disk.close();
    return result;
  })()`);

const loseKeys = (page: Page) =>
  onDisk(page, 'kelvo.credentials', 'entries', (store, records) => {
    store.clear();
    records.forEach(([key, value]) => store.put(value, `lost ${key}`));
  });

const bringKeysBack = (page: Page) =>
  onDisk(page, 'kelvo.credentials', 'entries', (store, records) => {
    records.forEach(([key, value]) => key.startsWith('lost ') && store.put(value, key.slice(5)));
  });

const databaseFiles = (page: Page) =>
  onDisk(page, 'kelvo.files', 'entries', (_store, records) =>
    records.map(([, file]) => file as { path: string; id: number; size: number }).filter(({ path }) => path.includes('kelvo.realm')),
  );

test('a journal whose key is lost opens once the key is back; starting a new journal keeps the old file', async ({ page }) => {
  const home = page.getByTestId('tab_bar_dashboard_button');
  await signIn(page, 'stella@kelvo.example');
  await loseKeys(page);
  await page.reload();
  await expect(problem(page)).toContainText('Der Schlüssel passt nicht');
  await retry(page);
  await expect(problem(page)).toContainText('Es wurde nichts gelöscht');
  await bringKeysBack(page);
  await retry(page);
  await expect(home).toBeVisible();

  await loseKeys(page);
  await page.reload();
  await setAside(page).tap();
  await page.getByRole('button', { name: 'Abbrechen' }).tap();
  const old = (await databaseFiles(page)).find(({ path }) => path.endsWith('/kelvo.realm'));
  await setAside(page).tap();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Neu beginnen' }).tap();
  await expect(page.getByText('Neu registrieren')).toBeVisible();
  const aside = (await databaseFiles(page)).find(({ path }) => path.includes('.aside.'));
  expect(aside).toMatchObject({ id: old?.id, size: old?.size });

  // The old session had lost its key, too. The new session must survive the next start.
  await signIn(page, 'stella@kelvo.example');
  await page.reload();
  await expect(home).toBeVisible();
});

test('a damaged file is not replaced unless the user says so', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Neu registrieren')).toBeVisible();
  await onDisk(page, 'kelvo.files', 'pieces', (store) => {
    store.clear();
  });
  await page.reload();
  await expect(problem(page)).toContainText('lassen sich nicht öffnen');
  await expect(setAside(page)).toBeVisible();
});

test('when the browser refuses access to its storage, the app offers a retry but no new journal', async ({ page }) => {
  await page.addInitScript(() => {
    const open = Reflect.get(IDBFactory.prototype, 'open') as IDBFactory['open'];
    Object.assign(globalThis, { isRefusing: true });
    IDBFactory.prototype.open = function (...request) {
      if (Reflect.get(globalThis, 'isRefusing')) {
        throw new DOMException('The operation is insecure.', 'SecurityError');
      }
      return open.apply(this, request);
    };
  });
  await page.goto('/');
  await expect(problem(page)).toContainText('nicht erreichbar');
  await expect(setAside(page)).toBeHidden();
  await page.evaluate(() => Object.assign(globalThis, { isRefusing: false }));
  await retry(page);
  await expect(page.getByText('Neu registrieren')).toBeVisible();
});

test('reports that the disk is full, and starts on retry once there is space', async ({ page, backend }) => {
  const browser = await page.context().newCDPSession(page);
  const origin = new URL(backend.url).origin;
  await page.goto('/manifest.webmanifest');
  await browser.send('Storage.overrideQuotaForOrigin', { origin, quotaSize: 1 });
  await page.goto('/');
  await expect(problem(page)).toContainText('kein Platz');
  await expect(setAside(page)).toBeHidden();
  await browser.send('Storage.overrideQuotaForOrigin', { origin });
  await retry(page);
  await expect(page.getByText('Neu registrieren')).toBeVisible();
});

test('restarts as a fresh app when the browser data are cleared while it is open', async ({ page, backend }) => {
  await signIn(page);
  const browser = await page.context().newCDPSession(page);
  await browser.send('Storage.clearDataForOrigin', { origin: new URL(backend.url).origin, storageTypes: 'all' });
  // The app may notice the loss by itself first, and then removes the button.
  page
    .getByTestId('tab_bar_track_button')
    .tap()
    .catch(() => undefined);
  await expect(page.getByText('Neu registrieren')).toBeVisible();
  await page.reload();
  await expect(page.getByText('Neu registrieren')).toBeVisible();
});
