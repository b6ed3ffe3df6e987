import { type Page } from '@playwright/test';

import { expect } from './kelvo';

/** Calls `start`, which opens the insurer's page in a second tab, and identifies the user there as `person`. */
export async function visitInsurer(page: Page, person: string, start: () => Promise<void>): Promise<Page> {
  const opened = page.context().waitForEvent('page');
  await start();
  const insurer = await opened;
  await insurer.getByRole('link', { name: person }).tap();
  await insurer.getByRole('link', { name: 'Zustimmen' }).waitFor();
  return insurer;
}

/** Links a health ID, from the page that asks for one to the message of success. */
export async function linkHealthID(page: Page, person: string, insurerName = 'Barmer'): Promise<void> {
  await page.getByTestId('Gesundheits-ID-Info.greenbutton').tap();
  await page.getByRole('radio', { name: insurerName }).first().tap();
  const insurer = await visitInsurer(page, person, () => page.getByTestId('continue-button').tap());
  await answer(insurer, 'Zustimmen');
  await expect(page.getByTestId('healthID_success')).toBeVisible();
}

/** Approves or refuses. The insurer's page closes itself then, so there is no navigation to wait for. */
export const answer = (insurer: Page, word: 'Zustimmen' | 'Ablehnen') =>
  insurer.getByRole('link', { name: word }).tap({ noWaitAfter: true });
