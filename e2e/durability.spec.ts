import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { chromium as playwright, type Page } from '@playwright/test';

import { chromium } from '../scripts/chromium.mjs';
import { enterCredentials, expect, signIn, test } from './kelvo';
import { saveAll, writeNote } from './tracking';

const NOTE = 'Bauchweh-Test nach dem Kuchen';

const launch = (profile: string, baseURL: string) =>
  playwright.launchPersistentContext(profile, {
    executablePath: chromium(),
    baseURL,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'de-DE',
    serviceWorkers: 'block',
  });

/** As a phone does with an app that it needs the memory of: no warning, no last word. */
async function killBrowser(page: Page): Promise<void> {
  const session = await page.context().newCDPSession(page);
  await session.send('Browser.crash' as never).catch(() => undefined);
}

const filesBelow = (folder: string): string[] =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => path.join(entry.parentPath, entry.name));

test('a saved note outlives a killed browser, reaches the server later, and lies nowhere in the clear', async ({ backend }) => {
  test.setTimeout(120_000);
  const profile = mkdtempSync(path.join(tmpdir(), 'kelvo-profile-'));
  const first = await launch(profile, backend.url);
  const page = first.pages()[0] ?? (await first.newPage());
  await signIn(page);
  await backend.fail({ path: 'postTrackingDataPoint', status: 0 });
  await writeNote(page, NOTE);
  await saveAll(page);
  await killBrowser(page);
  await first.close().catch(() => undefined);

  for (const file of filesBelow(profile)) {
    const bytes = readFileSync(file);
    expect(bytes.includes(NOTE), file).toBe(false);
    expect(bytes.includes(Buffer.from(NOTE, 'utf16le')), file).toBe(false);
  }

  rmSync(path.join(profile, 'SingletonLock'), { force: true });
  const second = await launch(profile, backend.url);
  const again = second.pages()[0] ?? (await second.newPage());
  await again.goto('/');
  await enterCredentials(again, 'mia@kelvo.example');
  await again.getByTestId('tab_bar_stats_button').tap();
  await expect(again.getByText(NOTE)).toBeVisible();
  const posts = async () =>
    (await backend.requests('postTrackingDataPoint')).filter(({ body }) => (body as { text?: string }).text === NOTE);
  await expect.poll(async () => (await posts()).map(({ status }) => status)).toEqual([0, 200]);
  await second.close();
  rmSync(profile, { recursive: true, force: true });
});

test('the browser keeps none of the server’s answers, which anybody could read on the disk', async ({ backend }) => {
  const profile = mkdtempSync(path.join(tmpdir(), 'kelvo-profile-'));
  const browser = await launch(profile, backend.url);
  const page = browser.pages()[0] ?? (await browser.newPage());
  const journal = page.waitForResponse(/getTrackingDataPoints/);
  await signIn(page);
  await (await journal).finished();
  await browser.close();

  const kept = filesBelow(profile).flatMap((file) => readFileSync(file, 'latin1').match(/http:\/\/localhost:\d+\/[\w./-]*/g) ?? []);
  expect(kept).toContain(`${backend.url}/page.css`); // so this is the place to look
  expect(kept.filter((address) => address.includes('/api/'))).toEqual([]);
  rmSync(profile, { recursive: true, force: true });
});
