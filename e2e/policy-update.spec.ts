import { enterCredentials, expect, fetchAccount, home, passSignIn, requestFromOtherDevice, signIn, test } from './kelvo';

test('a user who accepted an older privacy policy is asked again until the server has stored the answer', async ({ page }) => {
  const saved: Record<string, unknown>[] = [];
  await page.route('**/v4/auth/metadata/', async (route) => {
    const change = route.request().postDataJSON() as Record<string, unknown> | null;
    if (change?.acceptedPrivacyVersion && saved.push(change) === 1) {
      await route.fulfill({ status: 503, json: {} });
      return;
    }
    const response = await route.fetch();
    const account = (await response.json()) as object;
    await route.fulfill({ response, json: saved.length > 1 ? account : { ...account, acceptedPrivacyVersion: 724 } });
  });
  await passSignIn(page, 'mia@kelvo.example');

  const confirm = page.getByRole('button', { name: 'Verstanden' });
  const boxes = page.getByRole('checkbox');
  await expect(boxes).toHaveCount(2);
  await expect(confirm).toBeDisabled();
  await page.getByRole('link', { name: 'Datenschutzerklärung' }).first().tap();
  await page.getByTestId('close_button').tap();
  await boxes.first().tap();
  await page.goBack();
  await confirm.tap();
  await expect(page.getByTestId('toast')).toContainText('Etwas ist schiefgelaufen.');
  await confirm.tap();
  await expect(home(page)).toBeVisible();
  expect(saved.at(-1)).toEqual({
    acceptedPrivacyVersion: 725,
    acceptedTermsOfUseVersion: 4,
    acceptedPrivacyTimestamp: expect.any(String),
    acceptedTermsOfUseTimestamp: expect.any(String),
    doNotTrack: true,
    acceptedTrackingTimestamp: null,
  });
});

test('a user who accepted older terms of use is asked for those only, and cannot continue without ticking them', async ({
  page,
  backend,
}) => {
  await signIn(page, 'jonas@kelvo.example');
  await requestFromOtherDevice(backend, 'v4/auth/metadata/', 'PATCH', { acceptedTermsOfUseVersion: 3 });
  await page.reload();
  await enterCredentials(page, 'jonas@kelvo.example');

  const confirm = page.getByRole('button', { name: 'Verstanden' });
  await expect(confirm).toBeDisabled();
  await expect(page.getByRole('checkbox')).toHaveAccessibleName(/Nutzungsbedingungen/);
  await page.getByRole('checkbox').tap();
  await confirm.tap();
  await expect(confirm).toBeHidden();
  expect(await fetchAccount(backend)).toMatchObject({ acceptedTermsOfUseVersion: 4 });
});
