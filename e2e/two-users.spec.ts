import { type Page } from '@playwright/test';

import { enterCredentials, expect, linkDevice, noteRecoveryCode, startSignIn, test } from './kelvo';
import { saveAll, writeNote } from './tracking';

const NOTE = 'Bauchweh nach dem Kuchen';

async function finishSignIn(page: Page, recoveryCode?: string): Promise<string> {
  await linkDevice(page, recoveryCode);
  const nextCode = await noteRecoveryCode(page);
  await expect(page.getByTestId('tab_bar_dashboard_button')).toBeVisible();
  return nextCode;
}

/** Signs in on a device that is linked to somebody else's account. */
async function takeOver(page: Page, email: string, recoveryCode?: string): Promise<void> {
  await page.reload();
  await enterCredentials(page, email);
  await expect(page.getByText(/nicht (mehr )?mit deinem Account verknüpft/)).toBeVisible();
  await page.getByTestId('loginScreen_loginButton').last().tap();
  await finishSignIn(page, recoveryCode);
}

test('two people share a tablet: neither sees nor sends the other’s journal, and an unsent note waits for its owner', async ({
  page,
  backend,
}) => {
  test.slow();
  const attempts = async () =>
    (await backend.requests('postTrackingDataPoint')).map(({ body, status }) => [(body as { text?: string }).text, status]);

  await startSignIn(page, 'mia@kelvo.example');
  const miasCode = await finishSignIn(page);
  await backend.forgetRequests(); // those of tests before this one
  await backend.fail({ path: 'postTrackingDataPoint', status: 503 });
  await writeNote(page, NOTE);
  await saveAll(page);
  await expect.poll(attempts).toEqual([[NOTE, 503]]);

  await takeOver(page, 'ohne-tagebuch@kelvo.example');
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText('Tracke an diesem Tag')).toBeVisible(); // which an empty day says
  expect(await attempts()).toEqual([[NOTE, 503]]);

  await takeOver(page, 'mia@kelvo.example', miasCode);
  await page.getByTestId('tab_bar_stats_button').tap();
  await expect(page.getByText(NOTE)).toBeVisible();
  await expect.poll(attempts).toEqual([
    [NOTE, 503],
    [NOTE, 200],
  ]);
});
