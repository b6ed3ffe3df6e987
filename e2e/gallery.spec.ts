/*
 * Opens the app's gallery of controls by address, without signing in, and works them as a user
 * would. One test walks through all the pages that the gallery lists and gathers their
 * accessibility faults; the others try out taps, keys, swipes, the browser's Back and the cropping
 * of photos. Swipes are sent as raw touch events through Chromium's DevTools protocol, and the
 * photo is made in the page itself, so that its colours show which part is left after cropping.
 */
import { type Page } from '@playwright/test';

import { expectToFit, findAccessibilityFaults, injectAxe } from './accessibility';
import { expect, test, waitForBox } from './kelvo';

test('every control fits the narrowest phone and is accessible', async ({ page }, testInfo) => {
  await injectAxe(page);
  await page.setViewportSize({ width: 320, height: 640 });
  await page.goto('/?gallery');
  await page.getByTestId('gallery_list').waitFor();
  // allTextContents doesn't wait for elements, hence the wait for the list above.
  const names = await page.getByTestId('gallery_page').allTextContents();
  // With an empty or broken list the loop below would check nothing and still pass.
  expect(names.length).toBeGreaterThan(20);

  // Faults are gathered over all pages and compared once at the end, so that one run reports them
  // together.
  const faults: string[] = [];
  for (const name of names) {
    await page.goto(`/?gallery=${name}`);
    await page.getByTestId(`gallery_${name}`).waitFor();
    faults.push(...(await findAccessibilityFaults(page, name, testInfo)));
    await expectToFit(page, name);

    const opener = page.getByTestId('gallery_open').first();
    // isVisible answers at once, so pages that have nothing to open are passed over without a
    // delay.
    if (await opener.isVisible()) {
      await opener.tap();
      faults.push(...(await findAccessibilityFaults(page, `${name}, open`, testInfo)));
    }
  }
  expect(faults).toEqual([]);
});

test('controls react to taps, keys and the browser’s Back', async ({ page }) => {
  await page.goto('/?gallery=controls');
  const slider = page.getByRole('slider', { name: 'Bauchweh' });
  const { width, height } = await waitForBox(slider);
  // Taps 16 pixels inside the right end, where the slider must take its highest value, 5. The
  // arrow key then has a known value to start from.
  await slider.tap({ position: { x: width - 16, y: height / 2 } });
  await expect(slider).toHaveAttribute('aria-valuenow', '5');
  await slider.press('ArrowLeft');
  await expect(slider).toHaveAttribute('aria-valuenow', '4');
  await page.getByText('Tropfen').tap();
  await expect(page.getByRole('slider', { name: 'Einheit' })).toHaveAttribute('aria-valuetext', 'Tropfen');

  await page.goto('/?gallery=sheet');
  await page.getByTestId('gallery_open').tap();
  await expect(page.getByRole('dialog', { name: 'Filter' })).toBeVisible();
  // Goes back in the app's own history. That must close the sheet and leave the page beneath it in
  // place.
  await page.evaluate(() => {
    history.back();
  });
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByTestId('gallery_sheet')).toBeVisible();

  await page.goto('/?gallery=toasts');
  await page.getByTestId('gallery_open').tap();
  await page.touchscreen.tap(24, 30); // hits the toast, which lies above the header's back button
  await expect(page.getByTestId('toast')).toHaveCount(0);
  await expect(page.getByTestId('gallery_toasts')).toBeVisible();
  await page.touchscreen.tap(44, 44); // beside the small arrow, but within its touch area
  await expect(page.getByTestId('gallery_list')).toBeVisible();
});

test('pages change by swipe, tap and key, and are rendered only when they are shown', async ({ page }) => {
  const touches = await page.context().newCDPSession(page);
  // A locator is looked up anew at each use, so after a change of page this means the tab that is
  // selected then.
  const selected = page.getByRole('tab', { selected: true });
  const swipeToNext = async () => {
    await waitForBox(selected); // waits, because a page that has just appeared ignores touches
    // Small steps, because a busy Chromium drops some, and without a large one the page would not get half-way. Each step has its own
    // timestamp: at the speed at which they are sent, they would count as a flick across two pages.
    let timestamp = (await page.evaluate(() => performance.timeOrigin + performance.now())) / 1000;
    const touch = async (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) => {
      await touches.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp });
      // Timestamps are in seconds, so the steps lie 16 ms apart however fast they are really sent.
      timestamp += 0.016;
    };
    // From 340 down to 20 makes 17 events: the finger covers 320 pixels in 256 ms.
    for (let x = 340; x >= 20; x -= 20) {
      await touch(x === 340 ? 'touchStart' : 'touchMove', { x, y: 400 });
    }
    await touch('touchEnd');
  };

  await page.goto('/?gallery=tabs');
  await expect(page.getByRole('tabpanel')).toHaveAccessibleName('Alle');
  // Expects no such element at all, not just a hidden one, since the neighbouring page must not be
  // rendered yet.
  await expect(page.getByText('Gut, Zeile 1', { exact: true })).toHaveCount(0);
  await swipeToNext();
  await expect(selected).toHaveText('Gut');
  await expect(page.getByText('Gut, Zeile 1', { exact: true })).toBeInViewport({ ratio: 1 });
  await page.goto('/?gallery=tabs');
  await page.getByRole('tab', { name: 'Schlecht' }).tap();
  await expect(page.getByText('Schlecht, Zeile 1', { exact: true })).toBeInViewport({ ratio: 1 });
  // The page next to the chosen one must not have been left in the document by the jump across it.
  await expect(page.getByText('Mäßig, Zeile 1', { exact: true })).toHaveCount(0);
  await selected.press('ArrowLeft');
  await expect(page.getByText('Mäßig, Zeile 1', { exact: true })).toBeInViewport({ ratio: 1 });

  await page.goto('/?gallery=tabsWithoutSwipe');
  await expect(selected).toHaveText('ALLE');
  await swipeToNext();
  await page.getByRole('tab', { name: 'MITTAGESSEN' }).press('Enter');
  await expect(page.getByText('MITTAGESSEN, Zeile 1', { exact: true })).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('FRÜHSTÜCK, Zeile 1', { exact: true })).toHaveCount(0);

  await page.goto('/?gallery=carousel');
  await page.getByRole('radio', { name: '14. April' }).tap();
  await expect(page.getByRole('radio', { name: '14. April' })).toBeChecked();
  await expect(page.getByRole('radio', { name: '21. April' })).toBeInViewport({ ratio: 1 });

  await page.goto('/?gallery=pager');
  const next = page.getByRole('button', { name: 'Weiter' });
  await next.dblclick(); // the second click is accidental and must not skip a chapter
  await expect(page.getByText('Kapitel 2, Zeile 1', { exact: true })).toBeInViewport({ ratio: 1 });
  await expect(next).toHaveText('Weiter (2 von 4)');
});

/** A photo of red above blue, stored as phones do: rotated by 90°, with an EXIF orientation that says so. */
async function photoOnItsSide(page: Page): Promise<Buffer> {
  // Draws 600 by 400 pixels, red on the left and blue on the right. Shown upright, that is 400 by
  // 600 with red on top.
  const jpeg = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 400 });
    const context = canvas.getContext('2d') as CanvasRenderingContext2D;
    ['#f00', '#00f'].forEach((color, half) => {
      context.fillStyle = color;
      context.fillRect(half * 300, 0, 300, 400);
    });
    return canvas.toDataURL('image/jpeg');
  });
  const bytes = Buffer.from(jpeg.split(',')[1] ?? '', 'base64');
  const note = Buffer.from('ffe10022457869660000' + '4d4d002a00000008' + '0001011200030000000100060000' + '00000000', 'hex');
  // The EXIF segment has to follow the two bytes that open a JPEG file, so it is inserted between
  // them and the rest.
  return Buffer.concat([bytes.subarray(0, 2), note, bytes.subarray(2)]);
}

test('shows a photo upright, and crops it to what the user moves into the frame', async ({ page }, testInfo) => {
  await injectAxe(page);
  await page.goto('/?gallery=photos');
  const photo = { name: 'photo.jpg', mimeType: 'image/jpeg', buffer: await photoOnItsSide(page) };
  const choose = async () => {
    // The wait for the file chooser begins before the tap that opens it, or the event could be
    // missed.
    const chooser = page.waitForEvent('filechooser');
    await page.getByTestId('gallery_photo_square').tap();
    await (await chooser).setFiles(photo);
  };
  await choose();
  const area = page.getByTestId('crop_area');
  await expect(area.locator('img')).toBeVisible();
  expect(await findAccessibilityFaults(page, 'crop', testInfo)).toEqual([]);
  // Going back must leave the cropping without a result, after which the same photo can be chosen
  // again.
  await page.goBack();
  await expect(area).toBeHidden();

  await choose();
  const { x, y, width, height } = await waitForBox(area);
  await page.mouse.move(x + width / 2, y + height / 2);
  await page.mouse.down();
  // Moves in several steps, so that the page receives a drag and not a single jump.
  await page.mouse.move(x + width / 2, y, { steps: 5 });
  await page.mouse.up();
  await area.press('ArrowUp');
  await page.getByTestId('crop_done_button').tap();

  // Of the photo's 600 lines, those from 160 to 560 are left.
  const colors = await page
    .getByTestId('gallery_photo')
    .locator('img')
    .evaluate(async (picture: HTMLImageElement) => {
      // Before the image is decoded, its natural size may still be 0 and there may be nothing to
      // draw.
      await picture.decode();
      const { naturalWidth: width, naturalHeight: height } = picture;
      const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d') as CanvasRenderingContext2D;
      context.drawImage(picture, 0, 0);
      // Samples one pixel in the middle column. JPEG changes colours slightly, so the red channel
      // is compared with a threshold and not with 255.
      const isRed = (line: number) => (context.getImageData(width / 2, line * height, 1, 1).data[0] ?? 0) > 128;
      return { width, height, lines: [0.05, 0.3, 0.4, 0.95].map(isRed) };
    });
  expect(colors).toEqual({ width: 240, height: 240, lines: [true, true, false, false] });
});
