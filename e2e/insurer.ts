import { type Page } from '@playwright/test';

import { expect } from './kelvo';

/** Waits for the insurer's page, which opens beside the app when `start` is done, and says there who one is. */
export async function visitInsurer(page: Page, person: string, start: () => Promise<void>): Promise<Page> {
  const opened = page.context().waitForEvent('page');
  await start();
  const insurer = await opened;
  await insurer.getByRole('link', { name: person }).tap();
  await insurer.getByRole('link', { name: 'Zustimmen' }).waitFor();
  return insurer;
}

/** From the question whether one has a health ID to the insurer's page. */
export async function linkHealthID(page: Page, person: string, insurerName = 'Barmer'): Promise<void> {
  await page.getByTestId('Gesundheits-ID-Info.greenbutton').tap();
  await page.getByRole('radio', { name: insurerName }).first().tap();
  const insurer = await visitInsurer(page, person, () => page.getByTestId('continue-button').tap());
  await answer(insurer, 'Zustimmen');
  await expect(page.getByTestId('healthID_success')).toBeVisible();
}

/** The page closes itself, so nobody waits for where the link leads. */
export const answer = (insurer: Page, word: 'Zustimmen' | 'Ablehnen') =>
  insurer.getByRole('link', { name: word }).tap({ noWaitAfter: true });
