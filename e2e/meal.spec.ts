import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

import { chromium } from '../scripts/chromium';
import { medications } from '../server/src/medication/medications';
import { listStoredFiles } from './deviceFiles';
import { writeBarCodeVideo } from './fakeCamera';
import { type Backend, expect, signIn, test } from './kelvo';
import { choosePhoto, saveAll } from './tracking';

const entries = async (backend: Backend) =>
  (await backend.requests('postTrackingDataPoint')).map(({ body }) => body as { trackingType: string } & Record<string, unknown>);

/** Older versions of Safari throw an error for option values that they don't know. */
function readPhotosLikeAnOlderIPhone(): void {
  const read = createImageBitmap;
  Object.defineProperty(globalThis, 'createImageBitmap', {
    value: async (file: Blob, options?: ImageBitmapOptions) => {
      if (options?.imageOrientation === 'from-image') {
        throw new TypeError('Type error');
      }
      return read(file, options);
    },
  });
}

test('records a meal with a photo, stores the photo encrypted, and records the meal again with one tap as a favourite', async ({
  page,
  backend,
}) => {
  await page.addInitScript(readPhotosLikeAnOlderIPhone);
  await signIn(page);
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId('food_name_text_input').fill('Linsensuppe');
  await page.getByTestId('add_ingredients').tap();
  const search = page.getByTestId('tracking-search-header');
  const list = page.getByTestId('ingredient_list');
  await search.fill('karo');
  await list.getByText('Karotte', { exact: true }).tap();
  await expect(search).toHaveValue('');
  await search.fill('Omas Brühe');
  await list.getByText('Omas Brühe').tap();
  await page.getByText('Sichern', { exact: true }).tap();
  await expect(page.getByTestId('ingredient_chip')).toHaveText(['Karotte', 'Omas Brühe']);

  await choosePhoto(page);
  await expect(page.getByTestId('tracking.photo.button').locator('img')).toHaveJSProperty('naturalWidth', 1200);

  await page.getByTestId('add_to_favourites').tap();
  await page.getByTestId('store_favourite_meal').tap();
  await expect(page.getByTestId('store_favourite_meal')).toBeHidden();
  await backend.forgetRequests();
  await saveAll(page);
  const meal = { name: 'Linsensuppe', foodItems: [expect.anything()], customFoodItems: [expect.objectContaining({ name: 'Omas Brühe' })] };
  await expect.poll(() => entries(backend)).toEqual([expect.objectContaining({ mealItems: [expect.objectContaining(meal)] })]);
  await expect.poll(async () => (await backend.requests('uploadMealItemImage')).map(({ status }) => status)).toEqual([200]);

  const photos = async () => (await listStoredFiles(page)).filter((file) => /mealItemImages|^\/temporary/.test(file.path));
  await expect.poll(photos).toEqual([
    { path: expect.stringMatching(/^\/documents\/mealItemImages\/.*\.jpg\.encrypted$/), isPlainPicture: false },
    { path: expect.stringMatching(/^\/documents\/mealItemImages\/.*\.jpg\.encrypted$/), isPlainPicture: false },
  ]);

  await backend.forgetRequests();
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId('tracking.edit.button').tap();
  await page.getByTestId('tracking.photo.remove.button').tap();
  await choosePhoto(page, 'favourite_meal_photo'); // opens on top of the favourite's page, which is on top of the editor
  await expect(page.getByTestId('tracking.photo.remove.button')).toBeVisible();
  await page.getByTestId('tracking.dismiss.button').tap();
  await page.getByTestId('favourite_meal').tap();
  await expect(page.getByTestId('food_name_text_input')).toHaveValue('Linsensuppe');
  await saveAll(page);
  await expect.poll(() => entries(backend)).toEqual([expect.objectContaining({ mealItems: [expect.objectContaining(meal)] })]);
});

const scanned = medications.find(({ barCodes }) => barCodes.length > 1);
const ean = scanned?.barCodes.at(-1) ?? '';

const withCamera = test.extend({
  launchOptions: [
    async ({ launchOptions }, use) => {
      const folder = mkdtempSync(path.join(tmpdir(), 'kelvo-camera-'));
      const film = path.join(folder, 'package.y4m');
      writeBarCodeVideo(film, ean);
      const camera = ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${film}`];
      await use({ ...launchOptions, executablePath: chromium({ isWhole: true }), args: [...(launchOptions.args ?? []), ...camera] });
      rmSync(folder, { recursive: true });
    },
    { scope: 'worker' },
  ],
  permissions: ['camera'],
});

withCamera('medications are found by name and by the bar code on their package', async ({ page, backend }) => {
  await signIn(page);
  await backend.forgetRequests();
  await page.getByTestId('tab_bar_track_button').tap();
  await page.getByTestId('medicationsCategory').tap();
  await page.getByText('Nach Namen suchen').tap();
  await page.getByTestId('medication-search-header').fill('Ibuprofen');
  const found = page.getByTestId('found_medications').getByText('Ibuprofen').first();
  const name = await found.innerText();
  await found.tap();
  await page.getByText('Hinzufügen', { exact: true }).tap();
  const cells = page.getByTestId('medication_cell');
  await expect(cells).toContainText([name]);
  await page.getByTestId('medication_amount_input').fill('1,5');

  const lookUps: (string | null)[] = [];
  page.on('request', (request) => {
    const { searchParams } = new URL(request.url());
    if (searchParams.has('barcode')) {
      lookUps.push(searchParams.get('barcode'));
    }
  });
  // The scanner's script is loaded only now, and the first attempt fails.
  await page.route('**/TrackingMedicationBarcodeScanView-*.js', (route) => route.abort(), { times: 1 });
  await page.getByText('Strichcode scannen').tap();
  await expect(cells).toContainText([name, scanned?.name ?? '']);
  await expect(page.locator('video')).toHaveCount(0);
  expect(lookUps).toEqual([ean]);

  await saveAll(page);
  await expect
    .poll(() => entries(backend))
    .toEqual([
      expect.objectContaining({ trackingType: 'medications2', value: 1500, medication: expect.objectContaining({ name }) }),
      expect.objectContaining({ trackingType: 'medications2', value: 1000, medication: expect.objectContaining({ id: scanned?.id }) }),
    ]);
});
