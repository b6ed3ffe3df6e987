import { randomBytes } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { type Page } from '@playwright/test';

import { launch, newProfile, searchProfile } from './browserProfile';
import { enterCredentials, expect, signIn, test } from './kelvo';
import { answer, category, saveAll, writeNote } from './tracking';

const NOTE = 'Bauchweh-Test nach dem Kuchen';

/** Kills the browser without any warning, as a phone does when it runs out of memory. */
async function killBrowser(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Browser.crash' as never).catch(() => undefined);
}

const filesBelow = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath, entry.name));

test('a saved note survives a killed browser, is sent to the server later, and is never unencrypted on the disk', async ({ backend }) => {
  const profile = newProfile();
  const first = await launch(profile, backend.url);
  const page = first.pages()[0] ?? (await first.newPage());
  await signIn(page);
  await backend.fail({ path: 'postTrackingDataPoint', status: 503 }); // not status 0: without any answer, Chromium may retry by itself
  await writeNote(page, NOTE);
  await page.waitForTimeout(6000); // while the user pauses, a browser may write what was typed to the disk
  await saveAll(page);
  await killBrowser(page);
  await first.close().catch(() => undefined);

  expect(searchProfile(profile, NOTE)).toContain('Nothing readable');
  rmSync(path.join(profile, 'SingletonLock'), { force: true });
  const second = await launch(profile, backend.url);
  const again = second.pages()[0] ?? (await second.newPage());
  await again.goto('/');
  await enterCredentials(again, 'mia@kelvo.example');
  await again.getByTestId('tab_bar_stats_button').tap();
  await expect(again.getByText(NOTE)).toBeVisible();
  const posts = async () =>
    (await backend.requests('postTrackingDataPoint')).filter(({ body }) => (body as { text?: string }).text === NOTE);
  await expect.poll(async () => (await posts()).map(({ status }) => status)).toEqual([503, 200]);
  await second.close();
  rmSync(profile, { recursive: true, force: true });
});

test('the browser does not cache the server’s answers, which would be readable on the disk', async ({ backend }) => {
  const profile = newProfile();
  const browser = await launch(profile, backend.url);
  const page = browser.pages()[0] ?? (await browser.newPage());
  const journal = page.waitForResponse(/getTrackingDataPoints/);
  await signIn(page);
  await (await journal).finished();
  await browser.close();

  const kept = filesBelow(profile).flatMap((file) => readFileSync(file, 'latin1').match(/http:\/\/localhost:\d+\/[\w./-]*/g) ?? []);
  expect(kept).toContain(`${backend.url}/page.css`); // proves that this search finds what the browser caches
  // Pictures of articles may be cached: they are the same for everybody.
  expect(kept.filter((address) => /\/api\/(?!media\/)/.test(address))).toEqual([]);
  rmSync(profile, { recursive: true, force: true });
});

/** Expects the note in the journal after a reload and a new sign-in, although the server doesn't have it. */
async function expectInJournal(page: Page, note: string): Promise<void> {
  await page.reload();
  await enterCredentials(page, 'mia@kelvo.example');
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText(note)).toBeVisible();
}

test('when the disk is full, keeps the entries open and shows their health warning, and saves them once there is space', async ({
  page,
  backend,
}) => {
  const browser = await page.context().newCDPSession(page);
  const allow = (quotaSize: number) => browser.send('Storage.overrideQuotaForOrigin', { origin: new URL(backend.url).origin, quotaSize });
  await allow(100e6);
  await signIn(page);
  await backend.fail({ path: 'postTrackingDataPoint', status: 0 });
  // Random, because the browser compresses data, and long enough to be stored in many pieces. When there is no space, the browser often
  // ends the write without an event for some of them.
  await writeNote(page, `Gerät voll ${randomBytes(400_000).toString('hex')}`);
  await category(page, 'stoolCategory').tap();
  await answer(page, 0.5);
  await page.getByRole('button', { name: 'Blut', exact: true }).tap();
  await allow(1);
  // Chromium checks the new limit only when a write needs more space than was free at the last check.
  await page.evaluate(async () => {
    const opening = indexedDB.open('kelvo.filler');
    opening.onupgradeneeded = () => opening.result.createObjectStore('entries').put(new Blob([new Uint8Array(100e6)]), 1);
    await new Promise((resolve) => (opening.onerror = resolve));
  });
  const confirm = () => page.getByRole('alertdialog').getByRole('button').tap();
  await page.addLocatorHandler(page.getByText('Noch nicht gespeichert'), confirm);
  await page.getByTestId('tracking_done_button').tap();
  const refusal = page.getByText('Deine Einträge konnten nicht gespeichert werden');
  // The health warning comes first, so that the user has read it even if they close the app now.
  await expect(refusal).toContainText(/^Du hast Blut im Stuhl .* ruf noch heute in deiner Praxis an/s);
  await allow(100e6);
  await confirm();
  await saveAll(page);
  await expect(page.getByRole('alertdialog', { name: 'Warnung!' })).toContainText('Du hast Blut im Stuhl');
  await confirm();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await expectInJournal(page, 'Gerät voll');
});

test('saves an open note even when the phone has ended the process behind the browser’s databases twice', async ({ page, backend }) => {
  // Imitates WebKit after the end of that process: open databases are closed, and the window, or iframe, can't open any other.
  await page.addInitScript(() => {
    const refuseWhenLost = (kind: object, method: string, refusal: string) => {
      const original = Reflect.get(kind, method) as (...values: unknown[]) => unknown;
      Reflect.set(kind, method, function (this: unknown, ...values: unknown[]) {
        if (Reflect.get(window, 'isLost')) {
          throw new DOMException('Connection to Indexed Database server lost. Refresh the page to try again', refusal);
        }
        return original.apply(this, values);
      });
    };
    refuseWhenLost(IDBDatabase.prototype, 'transaction', 'InvalidStateError');
    refuseWhenLost(IDBFactory.prototype, 'open', 'UnknownError');
  });
  await signIn(page);
  await backend.fail({ path: 'postTrackingDataPoint', status: 0 });
  for (const note of ['Kurz weggelegt', 'Noch einmal weggelegt']) {
    await writeNote(page, note);
    await page.evaluate(() => [window, ...Array.from(window)].forEach((frame) => Reflect.set(frame, 'isLost', true)));
    await saveAll(page);
  }
  await expectInJournal(page, 'Kurz weggelegt');
  await expect(page.getByText('Noch einmal weggelegt')).toBeVisible();
});

test('tells the user when the browser has deleted its damaged databases, and restores the journal from the server at the sign-in', async ({
  backend,
}) => {
  const profile = newProfile();
  const first = await launch(profile, backend.url);
  const page = await first.newPage();
  await signIn(page, 'jonas@kelvo.example');
  await backend.forgetRequests();
  await writeNote(page, 'Schon übertragen');
  await saveAll(page);
  await expect.poll(async () => (await backend.requests('postTrackingDataPoint')).map(({ status }) => status)).toEqual([200]);
  await first.close();
  for (const file of filesBelow(profile).filter((name) => /IndexedDB.*MANIFEST/.test(name))) {
    writeFileSync(file, 'damaged');
  }

  const second = await launch(profile, backend.url);
  const again = await second.newPage();
  const notice = again.getByRole('alertdialog');
  await again.goto('/');
  await expect(notice).toContainText('hat dein Tagebuch verloren');
  await again.reload();
  await notice.getByRole('button').tap();
  await again.reload();
  // Wait until the app has started: until then it adjusts the browser's history, which would cancel the navigation in `signIn`.
  await again.getByTestId('welcomeScreen_loginButton').waitFor();
  await signIn(again, 'jonas@kelvo.example');
  await again.getByTestId('tab_bar_stats_button').tap();
  await expect(again.getByText('Schon übertragen')).toBeVisible();
  await second.close();
  rmSync(profile, { recursive: true, force: true });
});
