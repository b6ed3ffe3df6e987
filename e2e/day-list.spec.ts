import { type Page } from '@playwright/test';

import { enterCredentials, expect, linkDevice, noteRecoveryCode, requestFromOtherDevice, signIn, startSignIn, test } from './kelvo';
import { answer, choosePhoto, saveAll, writeNote } from './tracking';

const email = 'ohne-tagebuch@kelvo.example';

const journal = (page: Page) => page.getByTestId('tab_bar_stats_button').tap();
const card = (page: Page, text: string) => page.getByRole('button', { name: text });

test('a card in the journal opens its entry; changes show at once and are sent to the server', async ({ page, backend }) => {
  await signIn(page, email);
  await backend.forgetRequests();
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId('sleepCategory').tap();
  await answer(page, 0.5);
  await saveAll(page);

  await journal(page);
  await card(page, 'Ich habe 4-6 Stunden geschlafen').tap();
  await answer(page, 1);
  await saveAll(page);
  await expect(card(page, 'Ich habe länger als 8 Stunden geschlafen')).toBeVisible();
  await expect(card(page, 'Ich habe 4-6 Stunden geschlafen')).toHaveCount(0);

  const sent = async () =>
    (await backend.requests('postTrackingDataPoint')).map(({ body }) => body as { realmIdString: string; value: number });
  await expect.poll(async () => (await sent()).map(({ value }) => value)).toEqual([50, 100]);
  expect(new Set((await sent()).map(({ realmIdString }) => realmIdString)).size).toBe(1);
});

test('a meal’s card shows its photo, also after a restart; on another phone it says where to find the photo', async ({
  page,
  backend,
  browser,
}) => {
  const code = await signIn(page, email);
  await page.getByTestId('tab_bar_track_button').tap();
  await choosePhoto(page);
  await page.getByPlaceholder('Benenne dein Essen').fill('Linsensuppe');
  await saveAll(page);
  await expect.poll(async () => (await backend.requests('uploadMealItemImage')).length).toBe(1);

  const photo = card(page, 'Linsensuppe').locator('img');
  await journal(page);
  await expect(photo).toHaveJSProperty('naturalWidth', 1200);
  await page.reload();
  await enterCredentials(page, email);
  await journal(page);
  await expect(photo).toHaveJSProperty('naturalWidth', 1200);

  const newPhone = await (await browser.newContext({ baseURL: backend.url })).newPage();
  await startSignIn(newPhone, email);
  await linkDevice(newPhone, code);
  await noteRecoveryCode(newPhone);
  await journal(newPhone);
  await expect(card(newPhone, 'Linsensuppe')).toContainText('Dieses Foto findest du in deinem Datenexport.');
  await card(newPhone, 'Linsensuppe').tap();
  await newPhone.getByTestId('tracking.photo.button').tap();
  await expect(newPhone.getByText('Dieses Foto findest du in deinem Datenexport.').last()).toBeVisible();
});

test('an entry that another phone has deleted disappears, and an entry that was made offline meanwhile stays', async ({
  page,
  backend,
  browser,
}) => {
  test.slow();
  const link = async (phone: Page, code: string) => {
    await linkDevice(phone, code);
    return noteRecoveryCode(phone);
  };
  const firstCode = await signIn(page, email);
  await backend.forgetRequests();
  await writeNote(page, 'Versehentlich');
  await saveAll(page);
  await expect.poll(async () => (await backend.requests('postTrackingDataPoint')).map(({ status }) => status)).toEqual([200]);
  await page.route('**/api/**', (route) => route.abort());
  await writeNote(page, 'Im Funkloch');
  await saveAll(page);

  const other = await (await browser.newContext({ baseURL: backend.url })).newPage();
  await startSignIn(other, email);
  const nextCode = await link(other, firstCode);
  await journal(other);
  await card(other, 'Versehentlich').tap();
  await other.getByTestId('delete-tracking-button').tap();
  await other.getByRole('button', { name: 'Löschen', exact: true }).last().tap();
  await expect(card(other, 'Versehentlich')).toHaveCount(0);

  await page.unroute('**/api/**');
  await page.reload();
  await enterCredentials(page, email);
  await expect(page.getByText(/nicht (mehr )?mit deinem Account verknüpft/)).toBeVisible();
  await page.getByTestId('loginScreen_loginButton').last().tap();
  await link(page, nextCode);
  await journal(page);
  await expect(card(page, 'Im Funkloch')).toBeVisible();
  await expect(card(page, 'Versehentlich')).toHaveCount(0);
  const server = async () => (await requestFromOtherDevice(backend, 'v4/tracking/getTrackingDataPoints/')).text();
  expect(await server()).toContain('Im Funkloch');
  expect(await server()).not.toContain('Versehentlich');
});

test('a new day starts with an empty page, and the day before lies one page back', async ({ page, letTimePass }) => {
  await signIn(page, email);
  await writeNote(page, 'Heute fing es an');
  await saveAll(page);
  await journal(page);
  const firstDay = await page.getByText(/^\d+\. \p{L}+ \d{4}$/u).innerText();
  await expect(card(page, 'Heute fing es an')).toBeVisible();

  await letTimePass({ days: 1 });
  await journal(page);
  await expect(page.getByText('TRACKE AN DIESEM TAG')).toBeVisible();
  await page.getByRole('button', { name: firstDay }).tap();
  await expect(card(page, 'Heute fing es an')).toBeVisible();
});
