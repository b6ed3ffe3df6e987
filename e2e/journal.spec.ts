import { type Page } from '@playwright/test';

import { type Backend, enterCredentials, expect, signIn, test, waitForBox } from './kelvo';
import { category, saveAll } from './tracking';

const posts = async (backend: Backend) =>
  (await backend.requests('postTrackingDataPoint')).map(
    ({ body }) => body as { trackingType: string; value?: number; timestamptracking: string },
  );

const tick = (page: Page, name: string) => category(page, name).locator('svg').nth(1);

async function openEditor(page: Page, name: string) {
  await page.getByTestId('tab_bar_track_button').tap();
  await category(page, name).tap();
}

/** The position of the slider's thumb. `part` is a number from 0 to 1 along its track. */
async function pointOf(page: Page, slider: number, part: number) {
  const { x, y, width, height } = await waitForBox(page.getByTestId('trackingSlider').nth(slider));
  return { x: x + 16 + (width - 32) * part, y: y + height / 2 };
}

test('a slider counts as answered when it is released; "nothing" is an answer, too', async ({ page, backend }) => {
  await signIn(page, 'ohne-tagebuch@kelvo.example'); // this user gets no alerts about achievements: closing one would end the drag
  await backend.forgetRequests();
  await openEditor(page, 'digestionCategory');
  await expect(page.getByText('Jetzt gerade')).toBeVisible();

  const touches = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    touches.send('Input.dispatchTouchEvent', { type, touchPoints });
  const [from, middle, to] = [await pointOf(page, 1, 0), await pointOf(page, 1, 0.5), await pointOf(page, 1, 1)];
  await touch('touchStart', [from]);
  await touch('touchMove', [middle]);
  await touch('touchMove', [to]);
  await expect(page.getByText('Ich habe extreme Blähungen')).toBeVisible();
  await expect(tick(page, 'digestionCategory')).toBeHidden();
  await touch('touchEnd', []);
  await expect(tick(page, 'digestionCategory')).toBeVisible();
  // Right after a simulated drag, Chromium may not turn the next tap into a click.
  const wind = page.getByRole('button', { name: 'Winde' });
  await expect(async () => {
    await wind.tap();
    await expect(wind).toHaveAttribute('aria-pressed', 'true', { timeout: 1000 });
  }).toPass();

  await category(page, 'stoolCategory').tap();
  const { x, y } = await pointOf(page, 0, 1 / 8);
  await page.touchscreen.tap(x, y);
  await expect(tick(page, 'stoolCategory')).toBeVisible();

  await saveAll(page);
  await expect.poll(async () => (await posts(backend)).length).toBe(2);
  expect(await posts(backend)).toEqual([
    expect.objectContaining({ trackingType: 'bloating', value: 100, tags: 'wind' }),
    expect.objectContaining({ trackingType: 'stool', value: 0 }),
  ]);
});

test('all entries get the time that the user chooses, and keep the current one when the dialog is cancelled', async ({ page, backend }) => {
  await signIn(page);
  await backend.forgetRequests();
  await openEditor(page, 'mentalCategory');
  const dialog = page.getByTestId('dateTimePickerDialog').last(); // the dialog for the date fades out while the one for the time fades in
  const time = page.getByTestId('tracking-time-selector');

  await time.tap();
  await dialog.getByRole('button', { name: 'OK', exact: true }).tap();
  await dialog.getByRole('slider', { name: 'Stunde' }).waitFor();
  await dialog.getByRole('button', { name: 'Abbrechen' }).tap();
  await expect(time).toHaveText('Jetzt gerade');

  await time.tap();
  const month = dialog.locator('[aria-expanded]');
  await month.tap();
  await dialog.getByRole('button', { name: '2025' }).tap();
  const months = Array.from({ length: 12 }, (_, index) =>
    new Date(2025, index).toLocaleDateString('de', { month: 'long', year: 'numeric' }),
  );
  for (let shown = months.indexOf(await month.innerText()); shown !== 2; shown += Math.sign(2 - shown)) {
    await dialog.getByRole('button', { name: months[shown + Math.sign(2 - shown)] }).tap();
  }
  await dialog.getByRole('button', { name: /\b3\. März/ }).tap();
  await dialog.getByRole('button', { name: 'OK', exact: true }).tap();
  for (const [wheel, row] of [
    ['Stunde', 8],
    ['Minute', 15],
  ] as const) {
    await dialog.getByRole('slider', { name: wheel }).evaluate((element, top) => {
      element.scrollTop = top;
    }, row * 40);
    await expect(dialog.getByRole('slider', { name: wheel })).toHaveAttribute('aria-valuenow', String(row));
  }
  await dialog.getByRole('button', { name: 'OK', exact: true }).tap();
  await expect(time).toHaveText('3. März 2025, 08:15');

  for (const slider of [0, 1]) {
    const { x, y } = await pointOf(page, slider, 0.4);
    await page.touchscreen.tap(x, y);
  }
  await saveAll(page);
  await expect.poll(async () => (await posts(backend)).length).toBe(2);
  for (const { timestamptracking } of await posts(backend)) {
    expect(timestamptracking).toMatch(/^2025-03-03T07:15/);
  }
});

test('keeps an entry when the server is down, and sends it after the next sign-in', async ({ page, backend }) => {
  await signIn(page);
  await openEditor(page, 'mentalCategory');
  await backend.setDown(true);
  const { x, y } = await pointOf(page, 0, 0.2);
  await page.touchscreen.tap(x, y);
  await saveAll(page);
  await backend.setDown(false);
  await backend.forgetRequests();

  await page.reload();
  await enterCredentials(page, 'mia@kelvo.example');
  await expect.poll(async () => (await posts(backend)).length).toBe(1);
  expect(await posts(backend)).toEqual([expect.objectContaining({ trackingType: 'mood', value: 0 })]);
});

test('a category is dragged to the top of the list by its handle', async ({ page }) => {
  await signIn(page);
  await openEditor(page, 'reordering');
  const handle = await waitForBox(page.getByTestId('drag_stoolCategory'));
  const { x, y } = { x: handle.x + 28, y: handle.y + 22 };
  const touches = await page.context().newCDPSession(page);
  await touches.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (const part of [0.25, 0.5, 0.75, 1]) {
    await touches.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y: y - 100 * part }] });
  }
  await touches.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await page.getByRole('button', { name: 'Fertig' }).tap();
  await expect(page.getByRole('button', { name: 'Fertig' })).toBeHidden(); // then the focus returns to the button at the end of the row
  await expect(page.getByTestId(/^[a-z]+Category$/i).first()).toHaveAccessibleName('Stuhl');
  await expect(category(page, 'stoolCategory')).toBeInViewport();
  await expect(page.getByText('Lerne deinen Darm kennen')).toBeVisible();
});
