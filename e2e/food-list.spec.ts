/*
 * Checks the food list when the network lets it down: part of the list fails to load, a setting is
 * changed while the server is down, or the app is closed before a favourite is sent. In each case
 * the app must go on with what it has and catch up later. The later tests let time pass to bring
 * on the postponed sending, then open the list again to see that the change has lasted.
 */
import { chooseRestriction, FOOD_LIST, openFoodList, searchFood } from './foodList';
import { expect, fetchAccount, signIn, test } from './kelvo';

// Another test may have changed the foods that Nora avoids.
test.use({ hasNewServer: true });

const NOTHING = /kein entsprechendes Lebensmittel/;

test('shows the foods that were loaded when the rest of the list fails, and loads the rest at the next visit', async ({ page }) => {
  // Fails just once, so the same request succeeds at the second visit.
  await page.route(/food-lists\/\d+\/\?limit=100&offset=300/, (route) => route.abort(), { times: 1 });
  await signIn(page, 'nora@kelvo.example');
  await openFoodList(page);
  await searchFood(page, 'Banane');
  await expect(page.getByRole('button', { name: /^Banane / })).toBeVisible();
  // This food belongs to the part that did not load, so the search finds nothing now and succeeds
  // after the list is reopened.
  await searchFood(page, 'Kaffee');
  await expect(page.getByText(NOTHING)).toBeVisible();

  await page.getByTestId('foodList_backButton').tap();
  await openFoodList(page, { isFirstVisit: false });
  await searchFood(page, 'Kaffee');
  await expect(page.getByRole('button', { name: /^Kaffee/ }).first()).toBeVisible();
});

test('hides the foods that the user must avoid, and sends that setting later if the server is down', async ({
  page,
  backend,
  letTimePass,
}) => {
  test.slow();
  await signIn(page, 'nora@kelvo.example');
  await openFoodList(page);
  await page.getByTestId('foodList_seeAll').tap();
  await page.getByRole('tab', { name: 'Schlecht' }).tap();
  await searchFood(page, 'Buttermilch');
  const buttermilk = page.getByRole('tabpanel').getByRole('button', { name: /^Buttermilch/ });
  await expect(buttermilk).toBeVisible();

  // Goes down before the setting is changed, so that the list must be filtered without the
  // server's help.
  await backend.setDown(true);
  await chooseRestriction(page, 'Unverträglichkeiten', 'Laktose');
  await expect(page.getByText(NOTHING)).toBeVisible();

  await backend.setDown(false);
  // Drops the attempts made while the server was down. The poll below then accepts just one PATCH,
  // sent after the server's return.
  await backend.forgetRequests();
  await letTimePass({ minutes: 1 });
  const sent = async () =>
    (await backend.requests(`food-lists/${FOOD_LIST}/config`)).filter(({ method }) => method === 'PATCH').map(({ body }) => body);
  await expect.poll(sent).toEqual([{ hiddenTags: [31] }]);
  await openFoodList(page, { isFirstVisit: false });
  await expect(page.getByTestId('foodList_restricted')).toBeVisible();
  await searchFood(page, 'Buttermilch');
  await expect(page.getByText(NOTHING)).toBeVisible();
});

test('keeps a favourite food when the app is closed right after the tap, before the server has heard of it', async ({
  page,
  backend,
  letTimePass,
}) => {
  await signIn(page, 'nora@kelvo.example');
  await openFoodList(page);
  await searchFood(page, 'Banane');
  await page.route('**/auth/metadata/', () => undefined); // such requests stay unanswered
  const heart = page.getByRole('button', { name: /^Favoriten: Banane/ }).first();
  await heart.tap();
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
  // Leaving for a blank page ends the app while its request is still pending. The routes are
  // removed only afterwards, so the running app gets no chance to send the favourite.
  await page.goto('about:blank');
  await page.unrouteAll();
  const favourites = async () => (await fetchAccount(backend)).favouriteFoodItems;
  // Read after the app is gone, so a difference found later must come from the postponed sending.
  const before = await favourites();

  await letTimePass({ minutes: 1 });
  await expect.poll(favourites).not.toEqual(before);
  await openFoodList(page, { isFirstVisit: false });
  await searchFood(page, 'Banane');
  await expect(heart).toHaveAttribute('aria-pressed', 'true');
});
