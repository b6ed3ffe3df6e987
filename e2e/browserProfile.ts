import { spawnSync } from 'node:child_process';
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { type BrowserContext, chromium as playwright } from '@playwright/test';

import { chromium } from '../scripts/chromium';
import { waitForHistory } from './pace';

/** A folder for a browser that keeps its files. */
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
  context.pages().forEach(waitForHistory);
  return context.on('page', waitForHistory);
}

/** What anybody could read in the files of a closed browser. What was ever written there in the clear mostly still is. */
export function readableIn(profile: string, ...words: string[]): string {
  const { stdout, stderr } = spawnSync('node', [path.resolve(__dirname, '../scripts/search-profile.mjs'), profile, ...words], {
    encoding: 'utf8',
  });
  return stdout + stderr;
}
