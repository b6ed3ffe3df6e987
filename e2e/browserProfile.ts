import { spawnSync } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { type BrowserContext, chromium as playwright } from '@playwright/test';

import { chromium } from '../scripts/chromium';
import { movePageClocks } from './anotherHour';
import { patchNavigation } from './pace';

/** Creates a temporary folder for a browser profile, which survives when the browser is closed. */
export const newProfile = () => mkdtempSync(path.join(tmpdir(), 'kelvo-profile-'));

export async function launch(profile: string, baseURL: string): Promise<BrowserContext> {
  const context = await playwright.launchPersistentContext(profile, {
    executablePath: chromium({ isWhole: true }), // the headless shell keeps fewer files
    baseURL,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    locale: 'de-DE',
    serviceWorkers: 'block',
  });
  await movePageClocks(context); // otherwise, a test that runs at 4 a.m. looks for its entry on the next journal day
  context.pages().forEach(patchNavigation);
  return context.on('page', patchNavigation);
}

/** Searches the files of a closed browser for unencrypted words. Mostly finds deleted texts, too. Returns the script's output. */
export function searchProfile(profile: string, ...words: string[]): string {
  const { stdout, stderr } = spawnSync('node', [path.resolve(__dirname, '../scripts/search-profile.mjs'), profile, ...words], {
    encoding: 'utf8',
  });
  return stdout + stderr;
}
