// Other tests tap, and scroll by script. Only real touch events show whether the browser or the app handles a moving finger.
import { type Locator } from '@playwright/test';

import { congratulation, expect, signIn, test, waitForBox } from './kelvo';
import { answer, category, saveAll } from './tracking';

test.use({ viewport: { width: 320, height: 568 } });

type Way = [right: number, down: number];

const boxOf = async (target: Locator) => (await target.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };

/** Swipes from the middle of the target along these ways. Returns by how many pixels the target has moved up. */
async function swipe(target: Locator, ...ways: Way[]): Promise<number> {
  const page = target.page();
  await waitForBox(target); // waits until it accepts touches, which may scroll the page to its end
  await target.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  const place = await boxOf(target);
  let [x, y] = [place.x + place.width / 2, place.y + place.height / 2];
  const touches = await page.context().newCDPSession(page);
  await touches.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (const [right, down] of ways) {
    const steps = Math.ceil(Math.hypot(right, down) / 8);
    for (let step = 0; step < steps; step++) {
      [x, y] = [x + right / steps, y + down / steps];
      await touches.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [{ x, y }] });
    }
  }
  await page.waitForTimeout(150); // otherwise the page keeps scrolling, and the next tap only stops it
  await touches.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await touches.detach();
  return place.y - (await boxOf(target)).y;
}

test('Home scrolls when a swipe starts on a food list', async ({ page }) => {
  await page.removeLocatorHandler(congratulation(page));
  await signIn(page);
  for (const list of ['best-food-insights-list', 'worst-food-insights-list']) {
    const row = page.getByTestId(list).getByText(/^mal$/i).first();
    expect(await swipe(row, [0, -120])).toBeGreaterThan(40);
  }
});

test('a slanted swipe over a slider scrolls the editor without changing the answer; a tap may move a little', async ({ page, backend }) => {
  await signIn(page, 'ohne-tagebuch@kelvo.example');
  await page.getByTestId('tab_bar_track_button').tap();
  await category(page, 'digestionCategory').tap();
  const pain = page.getByTestId('trackingSlider').first();
  await swipe(pain, [0, 8]);
  await expect(pain).not.toHaveAttribute('aria-valuenow', '0');
  await answer(page, 1 / 5);
  await expect(pain).toHaveAttribute('aria-valuenow', '1');

  expect(await swipe(pain, [80, -139])).toBeGreaterThan(40); // 30° from the vertical
  await expect(pain).toHaveAttribute('aria-valuenow', '1');

  // A thumb moves in a curve: first upwards, then sideways.
  await swipe(pain, [10, -40], [110, -20]);
  await expect(pain).toHaveAttribute('aria-valuenow', '1');

  await saveAll(page);
  const posts = async () => (await backend.requests('postTrackingDataPoint')).map(({ body }) => body);
  await expect.poll(posts).toEqual([expect.objectContaining({ trackingType: 'pain', value: 0 })]);
});
